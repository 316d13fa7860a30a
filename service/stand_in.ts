import { type Context, Hono } from "hono";
import { compress } from "hono/compress";
import { cors } from "hono/cors";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import { type Account, Accounts } from "./accounts";
import type { Broker } from "./broker";
import { Devices } from "./devices";
import { drawPicture } from "./draw_picture";
import { Enrolments } from "./enrolments";
import { answerWithFile } from "./file_answer";
import { Marks } from "./marks";
import { answerWithPicture } from "./picture_answer";
import { Refusal } from "./refusal";
import { type Hindrance, sendHindered } from "./send_hindered";
import { testPage } from "./test_documents";

/** Files go out as they are: they can be had in parts. */
const pack = compress({ contentTypeFilter: /^(application\/json|image\/svg)/ });

/** What an app on another host needs: no more than HOSTING.md asks for. */
const allowOtherOrigins = cors({
  origin: "*",
  allowMethods: ["GET", "POST", "PUT", "DELETE"],
  allowHeaders: ["Authorization", "Content-Type", "Range"],
  exposeHeaders: ["Date"],
  maxAge: 86_400,
});

/** Gives what goes out as "data", or a whole `Response`; refuses by throwing a `Refusal`. */
type Answer = (context: Context) => unknown;

/** How the stand-in misbehaves, for tests. */
export interface Behaviour extends Hindrance {
  /** Milliseconds before each answer. */
  readonly delay?: number;
  /** Requests fail whose path contains one of these texts. */
  readonly failing?: readonly string[];
  /** Requests are carried out whose path contains one of these texts, but their answer doesn't come through. */
  readonly unanswered?: readonly string[];
  /** The status of those failures. */
  readonly status?: ContentfulStatusCode;
  /** The number by which the app knows them. */
  readonly id?: number;
  /** Lets the access tokens that are out there run out. */
  readonly expireAccessTokens?: boolean;
  /** Files are refused with this status. */
  readonly fileStatus?: ContentfulStatusCode;
  /** A page comes in the place of each file. */
  readonly isClosed?: boolean;
  /** Of the prayer books' packages on offer. */
  readonly packageVersion?: number;
}

/**
 * What the features of the stand-in share: routes, users with their likes and bookmarks, uploaded files, pictures.
 * A path lies under "v1", unless it begins with "api/" or "stand-in/".
 */
export class StandIn {
  readonly app = new Hono();
  readonly accounts = new Accounts();
  readonly likes = new Marks();
  readonly bookmarks = new Marks();
  readonly devices = new Devices();
  readonly enrolments = new Enrolments();
  readonly #files: File[] = [];
  /** Without one, nothing is told live. */
  readonly broker: Broker | undefined;
  #behaviour: Behaviour = {};

  constructor(broker?: Broker) {
    this.broker = broker;
    this.app.onError((error, context) => {
      // Nobody is there to hear of it when the page has gone.
      if (!context.req.raw.signal.aborted) console.error(error);
      return context.text("Internal Server Error", 500);
    });
    this.post("stand-in/behaviour", async (context) => {
      this.#behaviour = await context.req.json<Behaviour>();
      if (this.#behaviour.expireAccessTokens) this.accounts.expireAccessTokens();
      return null;
    });
    this.get("stand-in/files/:place/:name", (context) => {
      const file = this.#files[Number(context.req.param("place"))];
      if (!file) throw new Refusal(404, "پیدا نشد.");
      return this.answerFile(context, file);
    });
    this.get("stand-in/pictures/:width/:height/:seed", (context) => {
      const { width, height, seed } = context.req.param() as Record<string, string>;
      return answerWithPicture(drawPicture(Number(width), Number(height), seed ?? ""));
    });
  }

  get(path: string, answer: Answer): void {
    this.#add("GET", path, answer);
  }

  post(path: string, answer: Answer): void {
    this.#add("POST", path, answer);
  }

  put(path: string, answer: Answer): void {
    this.#add("PUT", path, answer);
  }

  delete(path: string, answer: Answer): void {
    this.#add("DELETE", path, answer);
  }

  get packageVersion(): number {
    return this.#behaviour.packageVersion ?? 3;
  }

  /** The signed-in user. Without a valid token, the answer is 401. */
  requireAccount(context: Context): Account {
    return this.accounts.requireAccount(context.req.header("authorization"));
  }

  /** Keeps an uploaded file and gives the address that it can be had from. */
  keepFile(context: Context, file: File): string {
    this.#files.push(file);
    return this.addressOf(context, `files/${this.#files.length - 1}/${encodeURIComponent(file.name)}`);
  }

  answerFile({ req }: Context, file: Blob): Response {
    const { fileStatus, isClosed } = this.#behaviour;
    if (fileStatus) throw new Refusal(fileStatus, "فایل در دسترس نیست.");
    if (isClosed) return answerWithFile(req.raw, testPage);
    return answerWithFile(req.raw, file, {}, (content, start) =>
      sendHindered(content, start, this.#behaviour),
    );
  }

  /** The address of a sample picture, the same for the same seed. */
  pictureAddress(context: Context, seed: string, width = 600, height = 300): string {
    return this.addressOf(context, `pictures/${width}/${height}/${encodeURIComponent(seed)}`);
  }

  /** The address of what lies under "stand-in/". */
  addressOf(context: Context, path: string): string {
    return `${new URL(context.req.url).origin}/stand-in/${path}`;
  }

  #add(method: string, path: string, answer: Answer): void {
    const address = /^(api|stand-in)\//.test(path) ? `/${path}` : `/v1/${path}`;
    const paths = [address, `${address}/`];
    // The first handler also answers a browser that asks whether another origin may call.
    this.app.on([method, "OPTIONS"], paths, allowOtherOrigins, pack, (context) =>
      this.#answer(context, answer),
    );
  }

  async #answer(context: Context, answer: Answer): Promise<Response> {
    // A signal that is first asked for after the page has gone does not tell it.
    void context.req.raw.signal;
    try {
      if (!context.req.path.startsWith("/stand-in/")) await this.#misbehave(context.req.path);
      const data = await answer(context);
      const { unanswered = [], status = 504 } = this.#behaviour;
      if (unanswered.some((part) => context.req.path.includes(part)))
        throw new Refusal(status, "پاسخی نیامد.");
      return data instanceof Response ? data : context.json({ data: data ?? null });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return context.json({ message: error.message, id: error.id ?? null }, error.status);
    }
  }

  async #misbehave(path: string): Promise<void> {
    const { delay = 0, failing = [], status = 500, id = 1000 } = this.#behaviour;
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    if (failing.some((part) => path.includes(part))) throw new Refusal(status, "درخواست ناموفق بود.", id);
  }
}
