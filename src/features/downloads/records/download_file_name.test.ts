import { expect, test } from "vitest";
import { downloadFileNameFromLink, makeDuplicateDownloadFileName } from "./download_file_name";

test.each([
  ["https://a.example/x/a%20b.mp3", "a b.mp3"],
  ["https://a.example/x/b.mp3?x=1", "b.mp3?x=1"],
  ["https://a.example/%D8%AF%D8%B9%D8%A7.mp3", "دعا.mp3"],
  ["https://a.example/دعا.mp3", "دعا.mp3"],
  ["https://a.example/x%2Fy.mp3", "y.mp3"],
  ["https://a.example/100%.mp3", "100%.mp3"],
  ["https://a.example/x/", "file"],
  ["https://a.example/x/%2E%2E", "file"],
  ["https://a.example/x/..%5Ca%00.pdf", "..a.pdf"],
])("%s is saved as %s", (link, name) => {
  expect(downloadFileNameFromLink(link)).toBe(name);
});

test.each([
  ["a.mp3", "a_(2).mp3"],
  ["a_(2).mp3", "a_(3).mp3"],
  ["a_(9)", "a_(10)"],
  ["x_(a).pdf", "x_(a)_(2).pdf"],
  [".hidden", ".hidden_(2)"],
])("beside %s lies %s", (name, next) => {
  expect(makeDuplicateDownloadFileName(name)).toBe(next);
});
