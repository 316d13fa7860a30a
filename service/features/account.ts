import { gregorianPartsFromJulianDay } from "../../src/dates/gregorian_calendar";
import { julianDayFromShamsiDate } from "../../src/dates/shamsi_calendar";
import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";

type Members = Record<string, unknown>;

export function addAccountRoutes(service: StandIn): void {
  addSignInRoutes(service);
  addDeviceRoutes(service);
  addProfileRoutes(service);
}

function addSignInRoutes(service: StandIn): void {
  const { accounts } = service;
  service.post("user/userApi/loginEmail", async ({ req }) => {
    readEmail((await req.json<Members>()).email);
  });
  service.post("user/userApi/loginMobile", async ({ req }) => {
    readPhoneNumber((await req.json<Members>()).phoneNumber);
  });
  service.post("user/userApi/loginOtpEmail", async ({ req }) => {
    const { email, otpCode } = await req.json<Members>();
    accounts.checkCode(otpCode);
    return accounts.signIn(readEmail(email));
  });
  service.post("user/verifyCodeApi/sendVerifyCode", async ({ req }) => {
    const { phoneNumber, verifyCode } = await req.json<Members>();
    accounts.checkCode(verifyCode);
    return [accounts.signIn(readPhoneNumber(phoneNumber))];
  });
  service.post("user/userApi/refreshToken", async ({ req }) => {
    const { refreshToken } = await req.json<Members>();
    return [accounts.renewSession(refreshToken)];
  });
  service.post("user/logout", ({ req }) => accounts.endSession(req.header("authorization")));
}

function addDeviceRoutes(service: StandIn): void {
  for (const path of ["api/fireBase/addDevice", "api/fireBase/deleteDevice"]) {
    service.post(path, (context) => {
      service.requireAccount(context);
    });
  }

  service.post("userIEMI/userIEMIApi/saveIMEIRecord", async (context) => {
    const { iemi } = await context.req.json<Members>();
    const isSignedIn = context.req.header("authorization") !== undefined;
    return service.devices.record(iemi, isSignedIn ? service.requireAccount(context) : undefined);
  });
  service.post("userIEMI/userIEMIApi/setDeviceIEMI", async ({ req }) => {
    const { iemi, ...kinds } = await req.json<Members>();
    service.devices.report(iemi, kinds);
  });
}

function addProfileRoutes(service: StandIn): void {
  service.get("user/userApi/getMyProfile", (context) => service.requireAccount(context).profile);

  service.put("user/userApi/editProfile", async (context) => {
    const { profile, password } = service.requireAccount(context);
    const form = await context.req.parseBody();
    // Of the whole profile, what is missing counts as emptied.
    const read = (name: string) => (typeof form[name] === "string" ? form[name] : null);
    profile.name = read("name") ?? "";
    for (const name of ["nationalCode", "landlinePhone", "address", "city_name"] as const) {
      profile[name] = read(name);
    }
    profile.gender = form.gender ? form.gender === "1" : null;
    profile.city_id = form.city_id ? Number(form.city_id) : null;
    profile.birthday = form.birthday ? shamsiToGregorian(String(form.birthday)) : null;
    for (const name of ["avatarUrl", "personeliImage"] as const) {
      if (form[name] instanceof File) profile[name] = service.keepFile(context, form[name]);
    }
    return { ...profile, hasPassword: password !== undefined };
  });

  service.post("user/verifyCodeApi/sendVerifyChange", async (context) => {
    service.requireAccount(context);
    readContact((await context.req.json<Members>()).field);
  });
  service.post("user/verifyCodeApi/verifyChange", async (context) => {
    const account = service.requireAccount(context);
    const { profile } = account;
    const { field, otpCode } = await context.req.json<Members>();
    service.accounts.checkCode(otpCode);
    const contact = readContact(field);
    if ((service.accounts.find(contact) ?? account) !== account) {
      throw new Refusal(422, "حساب دیگری با این شماره یا ایمیل هست.", 1006);
    }
    if (contact.includes("@")) profile.email = contact;
    else profile.phoneNumber = contact;
  });

  service.post("user/userApi/setPassword", async (context) => {
    const account = service.requireAccount(context);
    const { password, newPassword } = await context.req.json<Members>();
    if (account.password !== undefined && account.password !== password) {
      throw new Refusal(422, "رمز عبور فعلی اشتباه است.", 1005);
    }
    account.password = String(newPassword);
  });

  service.get("rate/rateApi/getSumRate", (context) => {
    service.requireAccount(context);
    return 120;
  });
}

function readContact(value: unknown): string {
  return String(value).includes("@") ? readEmail(value) : readPhoneNumber(value);
}

function readEmail(value: unknown): string {
  if (!/^\S+@\S+$/.test(String(value))) throw new Refusal(422, "نشانی ایمیل نامعتبر است.", 1003);
  return String(value).toLowerCase();
}

/** A mobile number with its leading 0, however its country code was written. */
function readPhoneNumber(value: unknown): string {
  const number = /^(?:\+98|0098|98|0)?(9\d{9})$/.exec(String(value))?.[1];
  if (!number) throw new Refusal(422, "شماره موبایل نامعتبر است.", 1004);
  return `0${number}`;
}

/** Birthdays come in the solar calendar and are given out in the Gregorian one. */
function shamsiToGregorian(date: string): string {
  const [year = 1, month = 1, day = 1] = date.split("-").map(Number);
  const parts = gregorianPartsFromJulianDay(julianDayFromShamsiDate(year, month, day));
  return [parts.year, parts.month, parts.day].map((part) => String(part).padStart(2, "0")).join("-");
}
