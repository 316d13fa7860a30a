import { expect, it } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { loadActiveTicketGroups } from "./ticket_repository";

const groups = [{ id: 1, name: "پیشنهاد" }];

it.each([{ data: groups }, { data: { data: groups } }])("finds the subjects in %j", async (answer) => {
  await startTestSession({}, () => Response.json(answer));
  expect(await loadActiveTicketGroups()).toEqual(groups);
});
