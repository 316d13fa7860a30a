import { expect, it, vi } from "vitest";
import { startSignedInTestSession, type TestSession } from "../../../../service/start_test_session";
import { startSounding } from "../../media";
import {
  createTicket,
  loadMyTickets,
  loadPortalTicketMessages,
  loadTeacherChat,
  loadTicketMessages,
} from "../ticket_repository";
import { ConversationHolder } from "./conversation_holder";

const { signal } = new AbortController();
const voice = new File(["voice"], "1.mp3");
vi.mock("../../../platform/microphone/record_microphone", () => ({
  recordMicrophone: async () => ({ stop: async () => voice }),
}));
let behave: TestSession["behave"];

/** A new ticket, and what opens its conversation. */
async function startTicket(answer?: (request: Request) => Response | undefined) {
  ({ behave } = await startSignedInTestSession({}, answer));
  const ticket = await createTicket({ groupId: 1, title: "یک", message: "متن", priority: 3 });
  return () => new ConversationHolder("ticket", (signal) => loadTicketMessages(ticket.id, signal), ticket.id);
}

it("shows each message once, also one that was sent while the others were on their way", async () => {
  const conversation = (await startTicket())();
  conversation.draft.write("سلام");
  await conversation.send();
  expect(conversation.draft.state).toMatchObject({ text: "", sending: "idle" });
  await conversation.thread.load();
  const { state } = conversation.thread;
  const messages = state.status === "success" ? conversation.join(state.data) : [];
  expect(messages.map(({ text }) => text)).toEqual(["متن", "سلام"]);
});

it("keeps a text until the ticket of a conversation with an organisation is known and it is sent", async () => {
  const { requests } = await startSignedInTestSession();
  const open = () => new ConversationHolder("portal", (signal) => loadPortalTicketMessages(3, signal));
  open().draft.write("سلام");
  const conversation = open();
  await conversation.send();
  expect(requests).toHaveLength(0);
  await conversation.thread.load();
  await conversation.send();
  expect(conversation.draft.state).toMatchObject({ text: "", sent: [{ text: "سلام" }] });
});

it.each([{ data: null }, { data: { ticket: { id: 4 } } }])(
  "opens a chat without messages: %j",
  async (answer) => {
    await startSignedInTestSession({}, ({ url }) =>
      url.includes("chatApi") ? Response.json(answer) : undefined,
    );
    expect(await loadTeacherChat(1, 2, signal)).toMatchObject({ messages: [] });
  },
);

it("keeps a file that fails after the user has left, and sends it when he is back", async () => {
  let isRefused = true;
  const open = await startTicket(({ url }) =>
    isRefused && url.includes("userAddMessage") ? new Response(null, { status: 500 }) : undefined,
  );
  const first = open();
  first.draft.hold(voice);
  const sending = first.send();
  first.close();
  const second = open();
  const seen: string[] = [];
  second.draft.subscribe(() => seen.push(second.draft.state.sending));
  expect(await sending).toBeDefined();
  expect(seen).toEqual(["running", "failed"]);
  expect(second.draft.state).toMatchObject({ sending: "failed", file: voice });
  isRefused = false;
  expect(await second.send()).toBeUndefined();
  expect(second.draft.state).toMatchObject({ file: undefined, sent: [{ fileName: "1.mp3", isOwn: true }] });
});

it.each([{ text: "سلام" }, { file: voice }])(
  "shows what has arrived without an answer",
  async ({ text, file }) => {
    const open = await startTicket();
    const conversation = open();
    await conversation.thread.load();
    if (text) conversation.draft.write(text);
    else conversation.draft.hold(file);
    await behave({ unanswered: ["userAddMessage"] });
    expect(await conversation.send()).toMatchObject({ message: expect.stringContaining("گفتگو را ببینید") });
    await expect
      .poll(() => conversation.thread.state)
      .toMatchObject({ data: { messages: [{}, text ? { text } : { fileName: "1.mp3" }] } });
  },
);

it("keeps what was read, and the way to send again, when a message gets no answer", async () => {
  ({ behave } = await startSignedInTestSession());
  const conversation = new ConversationHolder("portal", (signal) => loadPortalTicketMessages(3, signal));
  await conversation.thread.load();
  conversation.draft.write("سلام");
  await behave({ failing: ["userAddMessage"] });
  expect(await conversation.send()).toBeDefined();
  expect(conversation.thread.state.status).toBe("success");
  expect(conversation.ticketId).toBeDefined();
});

it("keeps a recording that the azan or the user's leaving ends, to be sent", async () => {
  const open = await startTicket();
  const conversation = open();
  await conversation.recorder.startVoiceRecording();
  startSounding(() => {});
  expect(await conversation.send()).toBeUndefined();
  expect(conversation.draft.state).toMatchObject({ file: undefined, sent: [{ fileName: "1.mp3" }] });
  await conversation.recorder.startVoiceRecording();
  conversation.close();
  await expect.poll(() => open().draft.state.file).toBe(voice);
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
