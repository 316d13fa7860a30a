import { expect, it } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { loadContentDetails } from "./load_content_details";

it("asks the phone alone for a word of the dictionary", async () => {
  const { requests } = await startTestSession();
  await openTestDatabases();
  expect(await loadContentDetails({ kind: "dic", id: -1 })).toMatchObject({ id: -1, blocks: [] });
  expect(requests).toEqual([]);
});

it("gives a content with everything that the service has of it", async () => {
  await startTestSession();
  const details = await loadContentDetails({ kind: "content", id: 5000 });
  expect(details).toMatchObject({ id: 5000, kind: { name: "text" }, categories: [expect.any(String)] });
  expect(details.blocks.length).toBeGreaterThan(1);
  await expect(loadContentDetails({ kind: "content", id: 1 })).rejects.toMatchObject({ statusCode: 404 });
});
