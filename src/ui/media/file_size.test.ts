import { expect, test } from "vitest";
import { formatFileSize } from "./file_size";

test.each([
  [-5, "۰"],
  [0, "۰"],
  [500, "۵۰۰ بایت"],
  [1023, "۱٬۰۲۳ بایت"],
  [1024, "۱ کیلوبایت"],
  [1536, "۱٫۵ کیلوبایت"],
  [1048576, "۱ مگابایت"],
  [1024 ** 5 * 3, "۳٬۰۷۲ ترابایت"],
])("%d bytes are written %s", (bytes, written) => {
  expect(formatFileSize(bytes)).toBe(written);
});
