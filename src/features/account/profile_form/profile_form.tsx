import type { ReactNode } from "react";
import type { AppUser } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { submitForm } from "../../../ui/feedback/submit_form";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import styles from "./form.module.css";
import type { ProfileFormHolder } from "./profile_form_holder";

interface ProfileFormProps {
  holder: ProfileFormHolder;
  onSaved: (user: AppUser) => unknown;
  /** The fields. */
  children: ReactNode;
}

/** Fields of the user's data over the button that saves them. */
export function ProfileForm({ holder, onSaved, children }: ProfileFormProps) {
  const { submission } = useHolderState(holder);
  useRequestDialogs(submission, text("sending"));
  const route = useRoute();
  const save = async () => {
    const user = await submitForm(holder, route, "تغییرات پروفایل ذخیره نشد. دوباره تلاش کنید.");
    if (!user) return;
    if (holder.isTouched) showToastMessage("تغییرهای تازه‌تر شما هنوز ذخیره نشده است.", 4000);
    else await onSaved(user);
  };
  return (
    <div className={styles.form}>
      {children}
      <GradientButton label={text("save_changes")} busy={submission.status === "loading"} onPress={save} />
    </div>
  );
}
