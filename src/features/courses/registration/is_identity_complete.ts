import type { AppUser } from "../../../core/session/app_user";

/** Whether all is known of the user that a course in person asks for. */
export const isIdentityComplete = (user: AppUser | undefined): boolean =>
  !!user?.birthday &&
  [user.name, user.phoneNumber, user.nationalCode, user.landlinePhone].every((entry) => entry?.trim());
