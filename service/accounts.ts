import { Refusal } from "./refusal";

/** A user's data under the names of the service's JSON. */
interface Profile {
  readonly id: number;
  name: string;
  username: string;
  email: string | null;
  phoneNumber: string | null;
  avatarUrl: string | null;
  nationalCode: string | null;
  landlinePhone: string | null;
  birthday: string | null;
  gender: boolean | null;
  address: string | null;
  personeliImage: string | null;
  city_id: number | null;
  city_name: string | null;
  readonly createdAt: string;
}

export interface Account {
  /**
   * The number or address that the user first signed in with, and a count where another account began with the same
   * one. His tokens name it.
   */
  readonly key: string;
  readonly profile: Profile;
  password?: string;
}

interface TokenContent {
  readonly use: "access" | "refresh";
  readonly sub: string;
  readonly session: number;
  readonly exp: number;
}

const signInCode = "12345";
const secondsPerDay = 86_400;
/** So many milliseconds a refresh token stays good after its exchange: the answer may get lost. */
const timeForLostAnswer = 60_000;

/**
 * The users and their sessions. Whoever signs in has an account from then on. The tokens say all that they stand
 * for, so that a session outlives a restart of the stand-in. They prove nothing: this is for trying the app only.
 */
export class Accounts {
  readonly #accounts: Account[] = [];
  readonly #endedSessions = new Set<number>();
  /** When each was exchanged for a new one. */
  readonly #exchangedSessions = new Map<number, number>();
  #lastSession = Date.now();
  #lastExpiredSession = 0;

  checkCode(code: unknown): void {
    if (String(code) !== signInCode) throw new Refusal(422, "کد تایید وارد شده اشتباه است.", 1001);
  }

  /** Signs in with a number or an address and gives the user's record with the tokens of a new session. */
  signIn(identifier: string): object {
    return this.#openSession(this.find(identifier) ?? this.#add(this.#makeKey(identifier)));
  }

  /** Whose number or address it is now. */
  find(identifier: string): Account | undefined {
    return this.#accounts.find(
      ({ profile }) => profile.phoneNumber === identifier || profile.email === identifier,
    );
  }

  /** Gives a new session for a refresh token, before which "Bearer " has to stand. The old one ends. */
  renewSession(refreshToken: unknown): object {
    const { session, sub } = this.#check("refresh", refreshToken);
    if (!this.#exchangedSessions.has(session)) this.#exchangedSessions.set(session, Date.now());
    return this.#openSession(this.#findByKey(sub));
  }

  endSession(authorization: string | undefined): void {
    this.#endedSessions.add(this.#check("access", authorization).session);
  }

  /** Lets every access token that is out there run out. They can still be renewed. */
  expireAccessTokens(): void {
    this.#lastExpiredSession = this.#lastSession;
  }

  /** The user whom the header "Authorization" stands for. */
  requireAccount(authorization: string | undefined): Account {
    return this.#findByKey(this.#check("access", authorization).sub);
  }

  #openSession({ key, profile, password }: Account): object {
    this.#lastSession += 1;
    const now = Math.floor(Date.now() / 1000);
    const content = { sub: key, session: this.#lastSession };
    return {
      ...profile,
      hasPassword: password !== undefined,
      token: writeToken({ ...content, use: "access", exp: now + 30 * secondsPerDay }),
      refreshToken: writeToken({ ...content, use: "refresh", exp: now + 90 * secondsPerDay }),
      refreshTokenLifeTime: 90 * secondsPerDay,
    };
  }

  #check(use: TokenContent["use"], bearerToken: unknown): TokenContent {
    const content = readToken(/^Bearer (.+)$/.exec(String(bearerToken))?.[1] ?? "");
    const exchangedAt = this.#exchangedSessions.get(content?.session ?? 0) ?? Number.POSITIVE_INFINITY;
    const goodUntil = use === "refresh" ? exchangedAt + timeForLostAnswer : exchangedAt;
    const isValid =
      content?.use === use &&
      content.exp > Date.now() / 1000 &&
      !this.#endedSessions.has(content.session) &&
      Date.now() < goodUntil &&
      (use === "refresh" || content.session > this.#lastExpiredSession);
    if (!isValid) throw new Refusal(401, "لطفا وارد حساب کاربری خود شوید.", 1002);
    return content;
  }

  #findByKey(key: string): Account {
    return this.#accounts.find((account) => account.key === key) ?? this.#add(key);
  }

  #makeKey(identifier: string): string {
    let key = identifier;
    for (let count = 2; this.#accounts.some((account) => account.key === key); count += 1) {
      key = `${identifier} ${count}`;
    }
    return key;
  }

  #add(key: string): Account {
    const [identifier = key] = key.split(" ");
    const isEmail = identifier.includes("@");
    const id = this.#accounts.length + 1;
    const profile: Profile = {
      id,
      name: "مریم حسینی",
      username: `user${id}`,
      email: isEmail ? identifier : null,
      phoneNumber: isEmail ? null : identifier,
      avatarUrl: null,
      nationalCode: null,
      landlinePhone: "021-87654321",
      birthday: "1990-05-21",
      gender: false,
      address: null,
      personeliImage: null,
      city_id: null,
      city_name: null,
      createdAt: new Date().toISOString(),
    };
    const account: Account = { key, profile };
    this.#accounts.push(account);
    return account;
  }
}

const encode = (value: object): string => Buffer.from(JSON.stringify(value)).toString("base64url");

const writeToken = (content: TokenContent): string =>
  `${encode({ alg: "none", typ: "JWT" })}.${encode(content)}.x`;

function readToken(token: string): TokenContent | undefined {
  try {
    return JSON.parse(Buffer.from(token.split(".")[1] ?? "", "base64url").toString());
  } catch {
    return undefined;
  }
}
