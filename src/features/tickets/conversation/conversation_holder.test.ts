import { expect, it, vi } from "vitest";
import { startSignedInTestSession, type TestSession } from "../../../../service/start_test_session";
import { startSounding } from "../../media";
import { NewTicketHolder } from "../new_ticket/new_ticket_holder";
import {
  createTicket,
  loadMyTickets,
  loadPortalTicketMessages,
  loadTeacherChat,
  loadTicketMessages,
  sendTicketMessage,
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
  expect(await sending).toEqual(expect.objectContaining({ statusCode: 500 }));
  expect(seen).toEqual(["running", "failed"]);
  expect(second.draft.state).toMatchObject({ sending: "failed", file: voice });
  isRefused = false;
  expect(await second.send()).toBeUndefined();
  expect(second.draft.state).toMatchObject({ file: undefined, sent: [{ fileName: "1.mp3", isOwn: true }] });
});

it.each([{ text: "سلام\nخوبید؟" }, { file: voice }])(
  "sends what has arrived without an answer no second time, and the same on purpose",
  async ({ text, file }) => {
    const open = await startTicket();
    const send = () => {
      const conversation = open();
      if (text) conversation.draft.write(text);
      else conversation.draft.hold(file);
      return conversation.send();
    };
    const countSent = async () => {
      const { thread } = open();
      await thread.load();
      return thread.state.status === "success" && thread.state.data.messages.length - 1;
    };
    await send();
    await behave({ unanswered: ["userAddMessage"] });
    expect(await send()).toBeDefined();
    await behave({ failing: ["userMessages"], status: 503 });
    expect(await open().send()).toMatchObject({ message: expect.stringContaining("دوباره ارسال نشد") });
    await behave({});
    await sendTicketMessage(open().ticketId!, "از گوشی دیگر");
    expect(await open().send()).toBeUndefined();
    expect(open().draft.state).toMatchObject({ text: "", file: undefined });
    expect(await countSent()).toBe(3);
    await send();
    expect(await countSent()).toBe(4);
  },
);

it("finds the ticket that was made without an answer", async () => {
  ({ behave } = await startSignedInTestSession());
  const before = await loadMyTickets();
  const form = new NewTicketHolder();
  form.change({ groupId: 1, title: "یک", message: "متن\n", file: voice });
  await behave({ unanswered: ["addTicket"] });
  expect(await form.submit()).toBeUndefined();
  await behave({});
  expect(await form.submit()).toMatchObject({ title: "یک" });
  expect(await loadMyTickets()).toHaveLength(before!.length + 1);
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
