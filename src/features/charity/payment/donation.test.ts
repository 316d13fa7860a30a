import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { groupThousands } from "../../../l10n/digits";
import { DonationHolder } from "./donation_holder";

const bodies = (requests: readonly Request[]) => Promise.all(requests.map((request) => request.json()));

it("asks for the page of an invoice in rials, and for nothing below the least amount", async () => {
  const { requests } = await startSignedInTestSession();
  const donation = new DonationHolder(10);
  donation.setAmount("0");
  expect(donation.state.amount).toBe("");
  donation.setAmount("999");
  expect(await donation.pay()).toBeUndefined();
  expect([donation.state.error, requests.length]).toEqual([expect.stringContaining("10,000"), 0]);

  donation.setAmount("1000");
  expect(await donation.pay()).toMatch(/\/stand-in\/payments\/\d+$/);
  expect(donation.state.error).toBeUndefined();
  expect(await bodies(requests)).toEqual([
    { cost: 10_000, project_id: 185 },
    { id: expect.any(Number), isMobile: true },
  ]);
});

it.each([{}, { id: "42" }])("ends in a message when the invoice is %j", async (data) => {
  const { requests } = await startSignedInTestSession({}, ({ url }) =>
    url.includes("addFactor") ? Response.json({ data }) : undefined,
  );
  const donation = new DonationHolder();
  donation.setAmount("20000");
  expect(await donation.pay()).toBeUndefined();
  expect([donation.state.payment.status, requests.length]).toEqual(["error", 1]);
});

it.each([
  ["", ""],
  ["999", "999"],
  ["1234567", "1,234,567"],
])("groups %j as %j", (digits, grouped) => {
  expect(groupThousands(digits)).toBe(grouped);
});
