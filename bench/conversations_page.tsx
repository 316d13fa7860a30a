import { answerRequests, startApp, timeScreen } from "./app_screens";
import { compareTimes } from "./compare";

const lengths = [20, 1000];

/** By the number of the ticket, which is that of its messages. Only the last one is the user's own. */
const answers = new Map(
  lengths.map((length) => {
    const messages = Array.from({ length }, (_, place) => ({
      id: place + 1,
      message: `پیام ${place + 1}: ${"چند کلمه ".repeat(1 + (place % 12))}`,
      createdAt: { jalali_date: "1405-01-12", jalali_time: "10:30:00" },
      expert_id: place + 1 < length ? 1 : undefined,
    }));
    return [`${length}`, JSON.stringify({ data: { messages } })];
  }),
);

const conversationsBench = {
  /** A conversation of so many messages, to its last one. */
  timeOpening: (id: number) => timeScreen("TicketConversationScreen", { id }, "article[data-own=true]"),

  measureOpening: () =>
    compareTimes(
      () => conversationsBench.timeOpening(1000),
      () => conversationsBench.timeOpening(20),
    ),
};

declare global {
  interface Window {
    conversationsBench: typeof conversationsBench;
  }
}

answerRequests(async ({ searchParams }) => answers.get(searchParams.get("ticket_id") ?? ""));
await startApp();
window.conversationsBench = conversationsBench;
