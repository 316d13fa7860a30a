import { ApiClient } from "../../core/api/api_client";
import { ApiError, ExplainedError } from "../../core/api/api_error";
import { buildApiUrl } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { warnOfDouble } from "../../core/api/unanswered";
import { serviceRegistry } from "../../core/registry/service_registry";
import { Notifier } from "../../core/state/notifier";
import {
  type Message,
  readMessage,
  readTicket,
  readTicketGroup,
  type TicketGroup,
  type TicketSummary,
} from "./records/ticket";

const client = () => serviceRegistry.get(ApiClient);

interface NewTicket {
  readonly groupId: number;
  readonly title: string;
  readonly message: string;
  /** 1 for high, 2 for medium, 3 for low. */
  readonly priority: number;
  readonly file?: File;
}

/** Nothing when the user has never written: then the service refuses with 404. */
export async function loadMyTickets(signal?: AbortSignal): Promise<TicketSummary[] | undefined> {
  try {
    const url = buildApiUrl("ticket/ticketApi/userTickets/");
    return readAnswerList((await client().getApiRequest(url, { signal })).json, readTicket);
  } catch (error) {
    if (error instanceof ApiError && error.statusCode === 404) return undefined;
    throw error;
  }
}

export async function loadActiveTicketGroups(signal?: AbortSignal): Promise<TicketGroup[]> {
  const url = buildApiUrl("group/groupApi/activeGroups/");
  const { json } = await client().getApiRequest(url, { signal });
  // The list stands in "data", or in another "data" there.
  return readAnswerList(json.list("data") ? json : json.record("data"), readTicketGroup);
}

/**
 * The last ticket that was sent, for the list: whoever sent it may have left its form by then. Without a ticket, it may
 * have arrived all the same.
 */
export const newTickets = new Notifier<{ readonly ticket?: TicketSummary }>({});

export async function createTicket({
  groupId,
  title,
  message,
  priority,
  file,
}: NewTicket): Promise<TicketSummary> {
  const url = buildApiUrl("ticket/ticketApi/addTicket/");
  const fields = { group_id: groupId, title, message, priority };
  try {
    const { json } = await warnOfDouble("پیام‌های خود به پشتیبانی", () =>
      client().postMultipartForm(url, fields, { files: file }),
    );
    const ticket = readAnswerItem(json, readTicket);
    newTickets.value = { ticket };
    return ticket;
  } catch (error) {
    if (error instanceof ExplainedError) newTickets.value = {};
    throw error;
  }
}

/** The messages of a conversation, and the ticket under which more are sent. */
export interface Thread {
  readonly ticketId: number;
  readonly messages: readonly Message[];
}

export async function loadTicketMessages(ticketId: number, signal?: AbortSignal): Promise<Thread> {
  const url = buildApiUrl("ticket/messageApi/userMessages/");
  const { json } = await client().getApiRequest(url, { query: { ticket_id: ticketId }, signal });
  const messages = readAnswerList(json.record("data"), readMessage, "messages");
  return { ticketId, messages: messages.filter(isShown) };
}

/** The user's messages with an organisation. */
export async function loadPortalTicketMessages(portalId: number, signal?: AbortSignal): Promise<Thread> {
  const url = buildApiUrl("ticket/portalTicketApi/getMyPortalMessages/", { lang: true });
  const { json } = await client().getApiRequest(url, { query: { portal_id: portalId }, signal });
  return readThread(json.record("data"), json.record("data").integer("ticket_id"));
}

/** The user's messages with the teacher of a course's session. */
export async function loadTeacherChat(
  sessionId: number,
  teacherId: number,
  signal?: AbortSignal,
): Promise<Thread> {
  const url = buildApiUrl("ticket/chatApi/getMyMessages/", { lang: true });
  const query = { session_id: sessionId, teacher_id: teacherId };
  const { json } = await client().getApiRequest(url, { query, signal });
  const data = json.record("data");
  // As long as nobody has written, there may be no ticket. The service says what becomes of a message to none.
  return readThread(data, data.record("ticket").integer("id") ?? 0);
}

/** Sends a text or a file. It goes on when its screen closes. */
export async function sendTicketMessage(
  ticketId: number,
  content: string | File,
  signal?: AbortSignal,
): Promise<Message> {
  const url = buildApiUrl("ticket/messageApi/userAddMessage/", { lang: true });
  const isText = typeof content === "string";
  const fields = { message: isText ? content : undefined, ticket_id: ticketId };
  const files = { path: isText ? undefined : content };
  const { json } = await warnOfDouble("گفتگو", () =>
    client().postMultipartForm(url, fields, files, { signal }),
  );
  return readAnswerItem(json, readMessage);
}

function readThread(data: JsonRecord, ticketId: number | undefined): Thread {
  if (ticketId === undefined) throw new Error("The conversation has no ticket");
  return { ticketId, messages: data.records("messages", readMessage).filter(isShown) };
}

const isShown = ({ text, link }: Message): boolean => text.trim() !== "" || link !== undefined;
