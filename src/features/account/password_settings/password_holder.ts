import { ApiError, isPassingFailure } from "../../../core/api/api_error";
import { type FormErrors, FormHolder } from "../../../core/state/form_holder";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";

interface PasswordForm {
  readonly currentPassword: string;
  readonly newPassword: string;
  readonly repeatedPassword: string;
}

/** A new password, or the user's first one. */
export class PasswordHolder extends FormHolder<PasswordForm, true> {
  readonly #repository = new AccountRepository();
  readonly #hasPassword: boolean;
  /** What was sent without an answer: it may be the current password by now. */
  #unanswered: string | undefined;

  constructor(hasPassword: boolean) {
    super({ currentPassword: "", newPassword: "", repeatedPassword: "" });
    this.#hasPassword = hasPassword;
  }

  protected override findErrors(form: PasswordForm): FormErrors<PasswordForm> {
    const labels = passwordLabels(this.#hasPassword);
    const findMissing = (name: keyof PasswordForm) =>
      form[name].trim() === "" ? text("required_field", labels[name]) : undefined;
    const isRepeated = form.newPassword.trim() === form.repeatedPassword.trim();
    return {
      currentPassword: this.#hasPassword ? findMissing("currentPassword") : undefined,
      newPassword: findMissing("newPassword"),
      repeatedPassword:
        findMissing("repeatedPassword") ??
        (isRepeated || form.newPassword.trim() === "" ? undefined : text("not_confirm_password")),
    };
  }

  protected override async send(form: PasswordForm): Promise<true> {
    const current = this.#hasPassword ? form.currentPassword.trim() : undefined;
    const next = form.newPassword.trim();
    try {
      await this.#repository.setPassword(next, current);
    } catch (error) {
      const isRefused = error instanceof ApiError && !isPassingFailure(error);
      if (!isRefused) this.#unanswered = next;
      if (!isRefused || this.#unanswered === undefined) throw error;
      await this.#repository.setPassword(next, this.#unanswered);
    }
    return true;
  }
}

/** The names of the fields: who has a password is told which of them is the new one. */
export function passwordLabels(hasPassword: boolean): Readonly<Record<keyof PasswordForm, string>> {
  const ofNew = hasPassword ? ` ${text("new1")}` : "";
  return {
    currentPassword: text("previous_password"),
    newPassword: text("password") + ofNew,
    repeatedPassword: text("repeat_password") + ofNew,
  };
}
