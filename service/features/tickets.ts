/*
 * Keeps support tickets and one-to-one conversations in a single array in memory, filled by `open`
 * and `say` and shared by all routes of one registration. The owner string decides who sees what:
 * a bare account key marks a support ticket, a key followed by a partner marks a private
 * conversation. The first look at an account's tickets fills in sample ones. Reading a
 * conversation marks the other side's messages as seen, and a message posted to an existing
 * conversation gets a canned reply from a timer.
 */
import type { Context } from "hono";
import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";

/**
 * Ids start at 1, so a missing group_id, which Number turns from null into 0, matches no group.
 */
const groups = ["پیشنهاد", "مشکل فنی", "حساب کاربری"].map((name, place) => ({ id: place + 1, name }));
const expertId = 7;
const minute = 60_000;
const answerDelay = 4000;

interface StoredMessage {
  readonly id: number;
  readonly text?: string;
  readonly file?: { readonly path: string; readonly name: string };
  readonly isOwn: boolean;
  readonly time: number;
  /**
   * For the user's own message this says that the other side has seen it; for an answer, that the
   * user has opened the conversation. Only the latter kind counts as unseen.
   */
  isSeen: boolean;
}

interface StoredTicket {
  readonly id: number;
  /**
   * The account's key alone, or the key, a space and the partner, such as "KEY teacher 3 8" for
   * session 3 and teacher 8.
   */
  readonly owner: string;
  readonly title: string;
  readonly group: { readonly id: number; readonly name: string } | undefined;
  readonly time: number;
  readonly messages: StoredMessage[];
}

/** Questions about the app itself, with answers that are true of it. */
const questions = [
  ["چطور اندازهٔ نوشته‌ها را بزرگ‌تر کنم؟", "در تنظیمات، بخش فونت، اندازه و نوع قلم را انتخاب کنید."],
  ["دانلودم نیمه‌کاره ماند. دوباره از اول شروع می‌شود؟", "نه، با «تلاش مجدد» از همان‌جا ادامه پیدا می‌کند."],
  ["کد تایید دیر می‌رسد. چه کنم؟", "پس از پایان شمارش، دوباره کد بخواهید یا با ایمیل وارد شوید."],
  ["بدون اینترنت هم قرآن باز می‌شود؟", "بله، متن قرآن همراه برنامه است. صوت‌ها را باید پیش‌تر دانلود کنید."],
  ["چطور شهر اوقات شرعی را عوض کنم؟", "در صفحهٔ تقویم روی نام شهر بزنید و شهر تازه را انتخاب کنید."],
] as const;

/** Conversations with the support, with organisations and with teachers. Each belongs to one account. */
export function addTicketRoutes(service: StandIn): void {
  const tickets: StoredTicket[] = [];
  // Tickets and messages draw on this one counter, so no id is used twice. In the first account to
  // be greeted, the long ticket takes 1, its 300 messages 2 to 301, and the ticket with files 302.
  let lastId = 0;
  const nextId = () => {
    lastId += 1;
    return lastId;
  };
  const say = (
    ticket: StoredTicket,
    message: Omit<StoredMessage, "id" | "time" | "isSeen">,
    time = Date.now(),
  ) => {
    // The very object that is stored is also returned, so callers can set `isSeen` on it
    // afterwards. A copy would leave the conversation unchanged.
    const stored = { id: nextId(), time, isSeen: false, ...message };
    ticket.messages.push(stored);
    return stored;
  };
  const open = (owner: string, title: string, group?: StoredTicket["group"], time = Date.now()) => {
    const ticket: StoredTicket = { id: nextId(), owner, title, group, time, messages: [] };
    tickets.push(ticket);
    return ticket;
  };

  // Remembers whose sample tickets exist, so that they are made once for each account and not at
  // every look.
  const greeted = new Set<string>();
  /** The account's tickets; the first look finds some from earlier. */
  const own = (context: Context): StoredTicket[] => {
    const { key } = service.requireAccount(context);
    if (!greeted.has(key)) {
      greeted.add(key);
      const began = Date.now() - 9 * 24 * 60 * minute;
      const long = open(key, "پرسش‌هایی دربارهٔ کار با برنامه", groups[1], began);
      // Questions at even places are the user's, answers at odd ones; the five pairs repeat every
      // ten messages. At 30 minutes apart, the last falls 149.5 hours after the start nine days
      // ago, so all lie in the past. Places 298 and 299 stay unseen, but 298 is the user's own,
      // which leaves one unseen message to count.
      for (let place = 0; place < 300; place += 1) {
        const isOwn = place % 2 === 0;
        const said = questions[Math.floor(place / 2) % questions.length]![isOwn ? 0 : 1];
        say(long, { text: said, isOwn }, began + place * 30 * minute).isSeen = place < 298;
      }
      const files = open(key, "چند فایل برای بررسی", groups[0], began + 60 * minute);
      for (const [place, path] of [
        "sounds/12/ticket-voice.mp3",
        "videos/ticket-video.mp4",
        "documents/ticket.pdf",
        "documents/ticket.html",
        "pictures/600/400/ticket.svg",
      ].entries()) {
        const name = path.slice(path.lastIndexOf("/") + 1);
        say(files, {
          file: { path: service.addressOf(context, path), name },
          isOwn: place % 2 === 0,
        }).isSeen = true;
      }
    }
    // The strict comparison leaves out conversations made by `between`, whose owner has more after
    // the key. `find` builds on this list, so it answers 404 for their ids too.
    return tickets.filter(({ owner }) => owner === key);
  };
  const find = (context: Context, id: number): StoredTicket => {
    const ticket = own(context).find((one) => one.id === id);
    if (!ticket) throw new Refusal(404, "این گفتگو پیدا نشد.");
    return ticket;
  };
  const unseen = ({ messages }: StoredTicket) =>
    messages.filter(({ isOwn, isSeen }) => !isOwn && !isSeen).length;
  const describe = (ticket: StoredTicket) => ({
    id: ticket.id,
    title: ticket.title,
    groupInfo: ticket.group && { name_fa: ticket.group.name },
    status: 1,
    notSeenMessages: unseen(ticket),
    createdAt: writeMoment(ticket.time),
  });
  // Absent parts are sent as null, and a null `expert_id` is what marks a message as the user's
  // own.
  const write = ({ id, text, file, isOwn, isSeen, time }: StoredMessage) => ({
    id,
    message: text ?? null,
    path: file?.path ?? null,
    fileName: file?.name ?? null,
    expert_id: isOwn ? null : expertId,
    createdAt: writeMoment(time),
    is_seen: isSeen,
    seen: isSeen,
  });
  const read = (ticket: StoredTicket) => {
    // Marking comes before writing, so this very answer already shows the messages as seen, and
    // the next unseen count leaves them out.
    for (const message of ticket.messages) if (!message.isOwn) message.isSeen = true;
    return ticket.messages.map(write);
  };
  /** The one conversation of an account with somebody, begun when it is first looked at. */
  const between = (context: Context, partner: string) => {
    const { key } = service.requireAccount(context);
    const owner = `${key} ${partner}`;
    // Opening on the first look gives the conversation an id, which the client needs to post into
    // it. Later looks find the same owner string and so the same conversation.
    return tickets.find((ticket) => ticket.owner === owner) ?? open(owner, partner);
  };

  service.get("ticket/ticketApi/userTickets", (context) => {
    const found = own(context);
    if (found.length === 0) throw new Refusal(404, "تیکتی ایجاد نشده است");
    // Tickets are stored in the order they were opened, so reversing puts the newest first.
    // toReversed works on a copy.
    return found.toReversed().map(describe);
  });
  service.get("ticket/ticketApi/getUnssenMessagesNum", (context) => ({
    unseenMessagesCount: own(context).reduce((sum, ticket) => sum + unseen(ticket), 0),
  }));
  service.get("group/groupApi/activeGroups", () => ({ data: groups }));
  service.post("ticket/ticketApi/addTicket", async (context) => {
    const { key } = service.requireAccount(context);
    // Called for its side effect: the sample tickets must be stored before the new one, or a later
    // first look would add them after it and list them as newer.
    own(context);
    const form = await context.req.formData();
    const group = groups.find(({ id }) => id === Number(form.get("group_id")));
    const text = form.get("message");
    if (!group || !text) throw new Refusal(422, "موضوع و متن پیام را بنویسید.");
    const ticket = open(key, String(form.get("title") ?? ""), group);
    const file = form.get("files");
    say(ticket, {
      text: String(text),
      file: file instanceof File ? { path: service.keepFile(context, file), name: file.name } : undefined,
      isOwn: true,
    });
    return describe(ticket);
  });
  service.get("ticket/messageApi/userMessages", (context) => ({
    messages: read(find(context, Number(context.req.query("ticket_id")))),
  }));
  service.get("ticket/portalTicketApi/getMyPortalMessages", (context) => {
    const ticket = between(context, `portal ${context.req.query("portal_id")}`);
    return { ticket_id: ticket.id, messages: read(ticket) };
  });
  service.get("ticket/chatApi/getMyMessages", (context) => {
    const { session_id, teacher_id } = context.req.query();
    const ticket = between(context, `teacher ${session_id} ${teacher_id}`);
    return { ticket: { id: ticket.id, title: null, priority: 3, status: 1 }, messages: read(ticket) };
  });
  service.post("ticket/messageApi/userAddMessage", async (context) => {
    const { key } = service.requireAccount(context);
    const form = await context.req.formData();
    const ticket = tickets.find(({ id }) => id === Number(form.get("ticket_id")));
    // The prefix ends in a space so that key "12" doesn't match an owner such as "123 teacher 3
    // 8". A foreign conversation gets the same 404 as an unknown id.
    if (!ticket || (ticket.owner !== key && !ticket.owner.startsWith(`${key} `)))
      throw new Refusal(404, "این گفتگو پیدا نشد.");
    const file = form.get("path");
    const text = form.get("message");
    if (!(file instanceof File) && !text) throw new Refusal(422, "پیام خالی است.");
    // A file takes precedence: when the form has both, the text isn't stored.
    const message = say(ticket, {
      ...(file instanceof File
        ? { file: { path: service.keepFile(context, file), name: file.name } }
        : { text: String(text) }),
      isOwn: true,
    });
    // Somebody answers a little later; it is there when the conversation is opened anew.
    const timer = setTimeout(() => {
      // This changes the stored message, so later reads show it as seen, while the answer to this
      // request was written earlier with `isSeen` false.
      message.isSeen = true;
      say(ticket, { text: "پیام شما رسید و به‌زودی پاسخ داده می‌شود.", isOwn: false });
    }, answerDelay);
    // A waiting reply must not keep the Node process alive, for instance at the end of a test run.
    timer.unref();
    return write(message);
  });
}
