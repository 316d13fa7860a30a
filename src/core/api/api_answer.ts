import { JsonRecord } from "./json_record";

/** What came back for a request. */
export interface ApiAnswer {
  readonly status: number;
  /** The media type without its parameters, in lower case. */
  readonly mediaType: string;
  /** When the service sent it, by its own clock. A browser shows that of another host only if the host allows it. */
  readonly sentAt?: Date;
  /** The body; its member "data" holds what was asked for. */
  readonly json: JsonRecord;
}

export const jsonMediaType = "application/json";

/** Reads a response to its end. A good one whose JSON cannot be read fails. */
export async function readApiAnswer(response: Response): Promise<ApiAnswer> {
  const [mediaType = ""] = (response.headers.get("content-type") ?? "").toLowerCase().split(";");
  const date = Date.parse(response.headers.get("date") ?? "");
  const sentAt = Number.isNaN(date) ? undefined : new Date(date);
  const answer = { status: response.status, mediaType: mediaType.trim(), sentAt };
  const text = await response.text();
  try {
    const isJson = answer.mediaType === jsonMediaType && text !== "";
    return { ...answer, json: new JsonRecord(isJson ? JSON.parse(text) : text) };
  } catch (error) {
    if (response.ok) throw error;
    return { ...answer, json: new JsonRecord(text) };
  }
}
