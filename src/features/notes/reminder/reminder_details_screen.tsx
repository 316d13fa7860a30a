import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { copyText } from "../../../platform/sharing/copy_text";
import { LabelButton } from "../../../ui/controls/label_button";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Text } from "../../../ui/controls/text";
import { useDue } from "../../../ui/dates/use_due";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import { findReminder } from "../data/reminder_store";
import { useLiveRows } from "../data/use_live_rows";
import { colorOfReminder, type Reminder } from "../records/reminder";
import { confirmReminderDeletion } from "./confirm_reminder_deletion";
import { DetailsCard } from "./details_card";
import styles from "./reminder_details_screen.module.css";
import { ReminderFacts } from "./reminder_facts";
import { ReminderTimes } from "./reminder_times";

/** A reminder as it stands now, also after a change on another phone. */
export function ReminderDetailsScreen({ args: { id } }: { args: { readonly id: number } }) {
  const holder = useLiveRows(() => findReminder(id));
  const state = useHolderState(holder);
  const reminder = state.status === "success" ? state.data : undefined;
  useDue([reminder?.reminderTime], holder.load);
  return (
    <Screen title={text("reminder_details")} footer={reminder && <Actions reminder={reminder} />}>
      <LoadedView holder={holder}>
        {(found) =>
          found ? (
            <div className={styles.page}>
              <div className={styles.title}>
                <span style={{ background: colorOfReminder(found) }} />
                <Text as="h2" size={14} weight={700} color="title">
                  {found.title}
                </Text>
              </div>
              <ReminderFacts reminder={found} />
              <DetailsCard
                title={text("description")}
                note={found.description ? undefined : text("no_description")}
              >
                {found.description && <p className={styles.description}>{markLatin(found.description)}</p>}
              </DetailsCard>
              {(found.rule || found.reminderTime > Date.now()) && <ReminderTimes reminder={found} />}
            </div>
          ) : (
            <EmptyView
              icon="cross_circle"
              iconColor="var(--error-red)"
              message={text("the_reminder_has_been_deleted")}
            />
          )
        }
      </LoadedView>
    </Screen>
  );
}

function Actions({ reminder }: { reminder: Reminder }) {
  const route = useRoute();
  const { description } = reminder;
  return (
    <div className={styles.actions}>
      <LabelButton
        label={text("edit")}
        icon="pages"
        onPress={() => pushScreenRoute("ReminderFormScreen", reminder)}
      />
      <LabelButton
        label={text("copy_text")}
        icon="copy"
        disabled={!description}
        onPress={async () =>
          showToastMessage(
            text(
              (await copyText(description ?? "")) ? "description_text_has_been_copied" : "unexpected_error",
            ),
          )
        }
      />
      <LabelButton
        label={text("delete_2")}
        icon="delete"
        onPress={() => confirmReminderDeletion(reminder, route.close)}
      />
    </div>
  );
}
