import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import {
  createTicket,
  loadMyTickets,
  loadPortalTicketMessages,
  loadTicketMessages,
} from "../ticket_repository";
import { ConversationHolder } from "./conversation_holder";

const { signal } = new AbortController();

async function openTicket(answer?: (request: Request) => Response | undefined) {
  await startSignedInTestSession({}, answer);
  const ticket = await createTicket({ groupId: 1, title: "یک", message: "متن", priority: 3 });
  return new ConversationHolder("ticket", (signal) => loadTicketMessages(ticket.id, signal), ticket.id);
}

it("shows each message once, also one that was sent while the others were on their way", async () => {
  const conversation = await openTicket();
  conversation.write("سلام");
  await conversation.send();
  expect(conversation.state).toMatchObject({ draft: "", sending: "idle" });
  await conversation.thread.load();
  const { state } = conversation.thread;
  const messages = state.status === "success" ? conversation.join(state.data) : [];
  expect(messages.map(({ text }) => text)).toEqual(["متن", "سلام"]);
});

it("keeps what could not be sent, and sends it again into the same conversation", async () => {
  let isRefused = true;
  const conversation = await openTicket(({ url }) =>
    isRefused && url.includes("userAddMessage") ? new Response(null, { status: 500 }) : undefined,
  );
  conversation.hold(new File(["voice"], "1.mp3"));
  expect(await conversation.send()).toEqual(expect.any(String));
  expect(conversation.state).toMatchObject({ sending: "failed", file: { name: "1.mp3" } });
  isRefused = false;
  expect(await conversation.send()).toBeUndefined();
  expect(conversation.state.sent).toMatchObject([{ fileName: "1.mp3", isOwn: true }]);
  expect(conversation.state.file).toBeUndefined();
});

it("keeps a text until the ticket of a conversation with an organisation is known and it is sent", async () => {
  const { requests } = await startSignedInTestSession();
  const open = () => new ConversationHolder("portal", (signal) => loadPortalTicketMessages(3, signal));
  open().write("سلام");
  const conversation = open();
  await conversation.send();
  expect(requests).toHaveLength(0);
  await conversation.thread.load();
  await conversation.send();
  expect(conversation.state.sent).toMatchObject([{ text: "سلام" }]);
  expect(open().state.draft).toBe("");
});

it("does not offer a text once more to whoever leaves and comes back while it is sent", async () => {
  const first = await openTicket();
  first.write("سلام");
  const sending = first.send();
  first.close();
  const { ticketId } = first;
  const load = (signal: AbortSignal) => loadTicketMessages(ticketId!, signal);
  const second = new ConversationHolder("ticket", load, ticketId);
  expect(second.state.sending).toBe("running");
  await sending;
  await expect
    .poll(() => second.state)
    .toMatchObject({ draft: "", sending: "idle", sent: [{ text: "سلام" }] });
});

it("takes the service's 404 for no tickets ever, and any other failure for one", async () => {
  let status = 404;
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("userTickets") ? Response.json({ message: "هیچ" }, { status }) : undefined,
  );
  expect(await loadMyTickets(signal)).toBeUndefined();
  status = 500;
  await expect(loadMyTickets(signal)).rejects.toThrow();
});
