import type { JsonRecord } from "../../../core/api/json_record";
import { fileNameInLink } from "../../../core/links/file_name_in_link";
import type { CalendarDate } from "../../../dates/calendar_date";
import { pastDateFromJson } from "../../../dates/server_date_object";
import { text } from "../../../l10n/texts";

/** A conversation with the support. */
export interface TicketSummary {
  readonly id: number;
  readonly title: string;
  readonly groupName: string | undefined;
  readonly unseenCount: number;
  readonly createdAt: CalendarDate | undefined;
}

export function readTicket(json: JsonRecord): TicketSummary | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const group = json.record(json.has("groupInfo") ? "groupInfo" : "group_id");
  return {
    id,
    title: json.text("title")?.trim() || text("untitled"),
    groupName: group.text("name_fa") ?? group.text("name"),
    unseenCount: json.integer("notSeenMessages") ?? 0,
    createdAt: readDate(json),
  };
}

/** What a ticket is about. */
export interface TicketGroup {
  readonly id: number;
  readonly name: string;
}

export function readTicketGroup(json: JsonRecord): TicketGroup | undefined {
  const id = json.integer("id");
  return id === undefined ? undefined : { id, name: json.text("name") ?? text("no_translate") };
}

/** A text or a file in a conversation. */
export interface Message {
  readonly id: number;
  readonly text: string;
  /** Of its file. */
  readonly link: string | undefined;
  readonly fileName: string;
  readonly createdAt: CalendarDate | undefined;
  readonly isOwn: boolean;
  readonly isSeen: boolean;
}

export function readMessage(json: JsonRecord): Message | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const link = json.address("path");
  return {
    id,
    text: json.text("message") ?? "",
    link,
    fileName: json.text("fileName") ?? fileNameInLink(link ?? ""),
    // Read when it is shown: the dates of a long conversation take longer than everything else in it.
    get createdAt() {
      return readDate(json);
    },
    isOwn: !json.has("expert_id"),
    isSeen: json.flag("is_seen") ?? json.flag("seen") ?? false,
  };
}

const readDate = (json: JsonRecord): CalendarDate | undefined =>
  pastDateFromJson(json.record("createdAt").value);
