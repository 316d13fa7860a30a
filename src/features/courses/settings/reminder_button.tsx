import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import type { ClassSession } from "../records/session";

/** Leads from a course to its settings. */
export const ReminderButton = ({ sessions }: { sessions: readonly ClassSession[] }) => (
  <IconButton
    icon="setting_4"
    size={28}
    label={text("course_settings")}
    onPress={() => pushScreenRoute("CourseSettingsScreen", sessions)}
  />
);
