import type { ContentfulStatusCode } from "hono/utils/http-status";

/** Thrown by a route that refuses a request: the answer's status, its sentence for the user and its number. */
export class Refusal extends Error {
  readonly status: ContentfulStatusCode;
  readonly id: number | undefined;

  constructor(status: ContentfulStatusCode, message: string, id?: number) {
    super(message);
    this.status = status;
    this.id = id;
  }
}
