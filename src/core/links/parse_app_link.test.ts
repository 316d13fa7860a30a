import { expect, test } from "vitest";
import { initCalendarDate } from "../../dates/calendar_date";
import { parseAppLink, parseLinkPath } from "./parse_app_link";

const host = "www.example.org";
const screens = (address: string) => {
  const link = parseAppLink(address, [`https://${host}`, "http://localhost:5173"]);
  return link?.kind === "screens" ? link.targets.map((target) => target.screen) : undefined;
};

test.each([
  ["content/12", [{ screen: "content_details", values: { id: 12 } }]],
  ["x/prayer/5", [{ screen: "prayer_details", values: { id: 5 } }]],
  ["prayer/12abc", [{ screen: "prayer_details", values: { id: 12 } }]],
  ["sahifeh_kamel/7", [{ screen: "sahifeh_kamel_detail", values: { id: 7 } }]],
  ["sahifehKamel/7", [{ screen: "sahifeh_kamel_detail", values: { id: 7 } }]],
  [
    "religious-practice/1/1403-2-15",
    [
      {
        screen: "ReligiousPracticeScreen",
        values: { type: "weekly", date: initCalendarDate("Shamsi", 1403, 2, 15) },
      },
    ],
  ],
  ["religious-practice/1/1403-2", []],
  ["religious-practice/1/1403-13-1", []],
  ["religious-practice/4/1403-2-15", []],
  ["competitions", [{ screen: "CompetitionsPage" }]],
  ["competition/3/9", [{ screen: "CompetitionsPage" }]],
  ["competition/a/9", []],
  ["content/99999999999999999999", []],
  ["constructor", []],
])("the path %s names its screens", (path, targets) => {
  expect(parseLinkPath(path)).toEqual(targets);
});

test("only a link of the app's own sites opens a screen", () => {
  expect(screens(`https://${host}/application/content/12`)).toEqual(["content_details"]);
  expect(screens(`http://${host}/application/content/12`)).toBeUndefined();
  expect(screens("http://localhost:5173/application/aboutUs")).toEqual(["AboutUsScreen"]);
  expect(screens(`https://evil.example/?x=https://${host}/application/content/12`)).toBeUndefined();
  expect(screens(`https://${host}.evil.example/application/content/12`)).toBeUndefined();
});

test.each([
  ["true,185,ABC123", { kind: "donation", succeeded: true, trackingCode: "ABC123" }],
  [
    "true,186,0b1c2d3e-4f50-6172-8394-a5b6c7d8e9f0",
    { kind: "course", succeeded: true, trackingCode: "0b1c2d3e-4f50-6172-8394-a5b6c7d8e9f0" },
  ],
  ["false,186", { kind: "course", succeeded: false }],
  ["true,185", undefined],
  ["true,185,<call 0900 to get your money back>", { kind: "donation", succeeded: true }],
  ["true,185,call-0900-to-get-your-money-back", { kind: "donation", succeeded: true }],
  ["true,187,X", undefined],
  ["yes,185,X", undefined],
  ["", undefined],
])("the payment return %s is read strictly", (data, payment) => {
  const link = parseAppLink(`velmor-application://application/payment?data=${data}`, []);
  expect(link?.kind === "payment" ? link.payment : undefined).toEqual(payment);
});
