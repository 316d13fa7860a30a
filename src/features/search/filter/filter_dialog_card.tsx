import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Text } from "../../../ui/controls/text";
import { DialogCard } from "../../../ui/feedback/dialog_card";
import { useRoute } from "../../../ui/screen/route_context";
import styles from "./filter_dialog_card.module.css";

interface FilterDialogCardProps {
  title: string;
  /** Takes what was chosen. */
  onApply: () => unknown;
  busy?: boolean;
  children: ReactNode;
}

/** The frame of the dialogs in which the search is narrowed. */
export function FilterDialogCard({ title, onApply, busy, children }: FilterDialogCardProps) {
  const dialog = useRoute();
  const heading = `فیلتر "${title}"`;
  return (
    <DialogCard
      label={heading}
      padding="15px 20px 0"
      foot={<GradientButton label="اعمال فیلتر" height={60} margin={0} busy={busy} onPress={onApply} />}
    >
      <div className={styles.head}>
        <Icon name="settings_3" size={26} color="var(--accent-teal)" />
        <h2 className={styles.title}>{heading}</h2>
        <IconButton icon="cross_circle" size={24} label={text("close")} onPress={() => dialog.close()} />
      </div>
      <div className={styles.content}>
        <Text color="secondary">با تغییر این فیلتر، عبارت جستجوشده را به بخش‌های انتخاب‌شده محدود می‌کنید.</Text>
        {children}
      </div>
    </DialogCard>
  );
}
