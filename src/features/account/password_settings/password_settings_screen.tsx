import type { AppUser } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Text } from "../../../ui/controls/text";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { submitForm } from "../../../ui/feedback/submit_form";
import { useErrorDialog } from "../../../ui/feedback/use_request_dialogs";
import { useFields } from "../../../ui/inputs/use_fields";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import styles from "../profile_form/form.module.css";
import { useSavedUser } from "../profile_form/use_saved_user";
import { PasswordField } from "./password_field";
import { PasswordHolder, passwordLabels } from "./password_holder";

/** Sets the user's first password, or a new one. */
export function PasswordSettingsScreen() {
  const user = useSavedUser();
  return <Screen title={text("edit_profile")}>{user && <PasswordForm user={user} />}</Screen>;
}

function PasswordForm({ user: { hasPassword } }: { user: AppUser }) {
  const route = useRoute();
  const holder = useHolder(() => new PasswordHolder(hasPassword));
  const field = useFields(holder);
  const { submission } = useHolderState(holder);
  const labels = passwordLabels(hasPassword);
  const isSending = submission.status === "loading";
  useErrorDialog(submission);

  const save = async () => {
    const isSaved = await submitForm(holder, route, "رمز عبور ذخیره نشد. دوباره تلاش کنید.");
    if (!isSaved || !route.isOpen) return;
    const message = text(hasPassword ? "change_password" : "set_password");
    await showAppDialog(() => <NoticeDialog icon="lock" message={message} />).closed;
    route.close();
  };

  return (
    <form className={styles.form} onSubmit={(event) => event.preventDefault()}>
      <Text as="h2" size={14} weight={700} color="title">
        {text(hasPassword ? "change_password_title" : "set_password_title")}
      </Text>
      <Text align="justify">{text("password_title")}</Text>
      {hasPassword && (
        <PasswordField
          label={labels.currentPassword}
          {...field("currentPassword")}
          disabled={isSending}
          autoComplete="current-password"
        />
      )}
      <PasswordField
        label={labels.newPassword}
        {...field("newPassword")}
        disabled={isSending}
        autoComplete="new-password"
      />
      <PasswordField
        label={labels.repeatedPassword}
        {...field("repeatedPassword")}
        disabled={isSending}
        autoComplete="new-password"
        onSubmit={save}
      />
      <GradientButton label={text("save_changes")} busy={isSending} onPress={save} />
    </form>
  );
}
