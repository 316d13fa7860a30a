import type { ApiAnswer } from "../../core/api/api_answer";
import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import { serviceRegistry } from "../../core/registry/service_registry";
import { type AppUser, readUserAnswer } from "../../core/session/app_user";
import { loadSavedUser, savedUserNotifier, saveUser } from "../../core/session/saved_user";
import { signIn } from "../../core/session/sign_in";
import { convertDateToCalendarSystem } from "../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import type { Contact } from "./records/contact";
import { type MyProfile, readMyProfileAnswer } from "./records/my_profile";
import type { ProfileEdit } from "./records/profile_edit";

/** The requests of whoever signs in. The token of a session that has run out must not go with them. */
const withoutToken = { bearerToken: null };

/** The account's requests. What they change of the signed-in user is stored before they end. */
export class AccountRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  /** Lets the service send a sign-in code. */
  async requestSignInCode({ kind, value }: Contact): Promise<void> {
    if (kind === "email") {
      const url = buildApiUrl("user/userApi/loginEmail/");
      await this.#client.postApiRequest(url, { email: value }, withoutToken);
    } else {
      const url = buildApiUrl("user/userApi/loginMobile/");
      // A web page is known by its address and has no signature.
      await this.#client.postApiRequest(url, { phoneNumber: value, appSignature: "" }, withoutToken);
    }
  }

  /** Signs the user in with the code that was sent. */
  async verifySignInCode({ kind, value }: Contact, code: string, signal?: AbortSignal): Promise<void> {
    const [path, body] =
      kind === "email"
        ? ["user/userApi/loginOtpEmail/", { email: value, otpCode: code }]
        : ["user/verifyCodeApi/sendVerifyCode/", { phoneNumber: value, verifyCode: code }];
    const url = buildApiUrl(path);
    const answer = await this.#client.postApiRequest(url, body, { ...withoutToken, signal });
    await signIn(readUserAnswer(answer));
  }

  #askForProfile(): Promise<ApiAnswer> {
    return this.#client.getApiRequest(buildApiUrl("user/userApi/getMyProfile/", { lang: true }));
  }

  async readMyProfile(): Promise<MyProfile> {
    return readMyProfileAnswer(await this.#askForProfile());
  }

  /** Takes over what the user has changed on another phone. */
  async refreshSavedUser(): Promise<void> {
    const known = loadSavedUser();
    const change = savedUserNotifier.value;
    const answer = await this.#askForProfile();
    // What he has changed here meanwhile is newer, and whoever has signed out stays signed out.
    if (known && loadSavedUser()?.id === known.id && savedUserNotifier.value === change) {
      await saveUser(readUserAnswer(answer, known));
    }
  }

  /** What is left out goes along as the service has it now: it may take a missing field for an emptied one. */
  async editProfile(edit: ProfileEdit): Promise<AppUser> {
    const profile = await this.readMyProfile();
    const city = edit.city ?? profile.city;
    const date = edit.birthday ?? profile.birthday;
    const birthday = date && convertDateToCalendarSystem(date, "Shamsi");
    const answer = await this.#client.putMultipartForm(
      buildApiUrl("user/userApi/editProfile/", { lang: true }),
      {
        username: loadSavedUser()?.username ?? profile.username,
        name: edit.name ?? profile.name,
        gender: edit.gender ?? profile.gender,
        city_id: city?.id,
        city_name: city?.name,
        nationalCode: edit.nationalCode ?? profile.nationalCode,
        birthday: birthday && formatCalendarDatePattern(birthday, "yyyy-MM-dd"),
        landlinePhone: edit.landlinePhone ?? profile.landlinePhone,
        address: edit.address ?? profile.address,
      },
      { avatarUrl: edit.avatar, personeliImage: edit.officialPhoto },
    );
    const known = loadSavedUser();
    const user = readUserAnswer(answer, known);
    // Whoever has signed out meanwhile stays signed out.
    if (known) await saveUser(user);
    return user;
  }

  /** Lets the service send a code to a new number or address of the user. */
  async requestChangeCode({ value }: Contact): Promise<void> {
    const url = buildApiUrl("user/verifyCodeApi/sendVerifyChange/", { lang: true });
    await this.#client.postApiRequest(url, { field: value });
  }

  /** Makes the new number or address the user's own with the code that was sent there. */
  async confirmChange({ kind, value }: Contact, code: string): Promise<void> {
    const url = buildApiUrl("user/verifyCodeApi/verifyChange/", { lang: true });
    await this.#client.postApiRequest(url, { field: value, otpCode: Number(code) });
    await changeSavedUser(kind === "email" ? { email: value } : { phoneNumber: value });
  }

  /** Sets a first password, or a new one in place of the current one. */
  async setPassword(newPassword: string, password?: string): Promise<void> {
    const url = buildApiUrl("user/userApi/setPassword/", { lang: true });
    const username = loadSavedUser()?.username;
    await this.#client.postApiRequest(url, { password, newPassword, username });
    await changeSavedUser({ hasPassword: true });
  }

  /** The points that the user has gathered. */
  async readPoints(): Promise<number> {
    const answer = await this.#client.getApiRequest(buildApiUrl("rate/rateApi/getSumRate/", { lang: true }));
    return answer.json.integer("data") ?? 0;
  }
}

/** Whoever has signed out meanwhile stays signed out. */
async function changeSavedUser(change: Partial<AppUser>): Promise<void> {
  const user = loadSavedUser();
  if (user) await saveUser({ ...user, ...change });
}
