import type { ReactNode } from "react";
import type { AppUser } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { LabelButton } from "../../../ui/controls/label_button";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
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

const backToSaved = "بازگشت به اطلاعات ذخیره‌شده";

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
  const reset = () =>
    showDeleteDialog({
      title: backToSaved,
      message: "آنچه در این فرم نوشته‌اید و هنوز ذخیره نشده است، پاک می‌شود.",
      onConfirm: (dialog) => {
        holder.reset();
        dialog.close();
      },
    });
  return (
    <div className={styles.form}>
      {children}
      <GradientButton label={text("save_changes")} busy={submission.status === "loading"} onPress={save} />
      {holder.isTouched && <LabelButton label={backToSaved} icon="replay" onPress={reset} />}
    </div>
  );
}
