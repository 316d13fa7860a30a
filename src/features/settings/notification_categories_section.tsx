import { useEffect } from "react";
import { type TextKey, text } from "../../l10n/texts";
import { GradientButton } from "../../ui/controls/gradient_button";
import { Text } from "../../ui/controls/text";
import { ErrorView } from "../../ui/feedback/error_view";
import { showToastMessage } from "../../ui/feedback/toast";
import { CheckBox } from "../../ui/inputs/check_box";
import { useUnsavedNotice } from "../../ui/inputs/use_unsaved_notice";
import { Repeat } from "../../ui/lists/repeat";
import { Skeleton } from "../../ui/lists/skeleton";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import { SettingsCard } from "../../ui/settings/settings_card";
import { showSaving } from "../../ui/settings/show_saving";
import {
  NotificationCategoriesHolder,
  type ShownCategory,
  shownCategories,
} from "./notification_categories_holder";
import styles from "./notification_categories_section.module.css";

const names = {
  doubt: "doubts",
  idea: "ideas",
  competition: "competitions",
  abstinence: "fortyDaySinAbandonment",
  notification: "announcements",
} as const satisfies Record<ShownCategory, TextKey>;

/** Which messages of the service a signed-in user gets. */
export function NotificationCategoriesSection() {
  const holder = useHolder(() => new NotificationCategoriesHolder());
  const { settings, loading, saving } = useHolderState(holder);
  useEffect(() => void holder.load(), [holder]);
  useUnsavedNotice(() => holder.isUnsaved, "تغییرهای دریافت نوتیفیکیشن‌ها ذخیره نشد.");

  const apply = async () => {
    if (await showSaving(() => holder.save())) showToastMessage(text("changes_set"));
  };
  const isLoaded = loading.status === "success";
  return (
    <SettingsCard>
      <div className={styles.head}>
        <Text as="h2" weight={700} color="title">
          {text("receiveNotifications")}
        </Text>
        {isLoaded && (
          <CheckBox
            checked={holder.selection}
            label={text("selectAll")}
            status={{ on: text("selectAll"), off: text("selectAll") }}
            onChange={() => holder.toggleAll()}
          />
        )}
      </div>
      {isLoaded && (
        <div className={styles.body}>
          {shownCategories.map((category) => (
            <CheckBox
              key={category}
              checked={settings[category]}
              offFill="var(--card-surface)"
              onChange={() => holder.toggle(category)}
            >
              {text(names[category])}
            </CheckBox>
          ))}
          <GradientButton label={text("applyChanges")} busy={saving.status === "loading"} onPress={apply} />
        </div>
      )}
      {loading.status === "error" && (
        <div className={styles.error}>
          <ErrorView
            message={loading.message}
            statusCode={loading.statusCode}
            onRetry={() => holder.load()}
          />
        </div>
      )}
      {(loading.status === "initial" || loading.status === "loading") && (
        <Repeat count={shownCategories.length} gap={10}>
          <Skeleton height={50} />
        </Repeat>
      )}
    </SettingsCard>
  );
}
