import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { groupThousands } from "../../../l10n/digits";
import { DonationHolder } from "./donation_holder";

const bodies = (requests: readonly Request[]) => Promise.all(requests.map((request) => request.json()));

it("asks for the page of an invoice in rials, once at a time, and for nothing below the least amount", async () => {
  const { requests } = await startSignedInTestSession();
  const donation = new DonationHolder("toman");
  donation.change({ amount: "999" });
  expect(await donation.submit()).toBeUndefined();
  expect([donation.state.errors.amount, requests.length]).toEqual([
    expect.stringContaining("1,000 تومان"),
    0,
  ]);

  donation.change({ amount: "1000" });
  const [page, secondPage] = await Promise.all([donation.submit(), donation.submit()]);
  expect([page, secondPage]).toEqual([expect.stringMatching(/\/stand-in\/payments\/\d+$/), undefined]);
  expect(donation.state.errors.amount).toBeUndefined();
  expect(await bodies(requests)).toEqual([
    { cost: 10_000, project_id: 185 },
    { id: expect.any(Number), isMobile: true },
  ]);
});

it.each([{}, { id: "42" }])("ends in a message when the invoice is %j", async (data) => {
  const { requests } = await startSignedInTestSession({}, ({ url }) =>
    url.includes("addFactor") ? Response.json({ data }) : undefined,
  );
  const donation = new DonationHolder("rial");
  donation.change({ amount: "20000" });
  expect(await donation.submit()).toBeUndefined();
  expect([donation.state.submission.status, requests.length]).toEqual(["error", 1]);
});

it.each([
  ["", ""],
  ["999", "999"],
  ["1234567", "1,234,567"],
])("groups %j as %j", (digits, grouped) => {
  expect(groupThousands(digits)).toBe(grouped);
});
