import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { Screen } from "../../../ui/screen/screen";
import { askForReminderPermissions } from "../../../ui/settings/ask_for_reminder_permissions";
import { QuranBanner } from "../quran_banner";
import styles from "./quran_alarm_page.module.css";

/** The ways into the Quran. Its reminders open this page too. */
export const QuranAlarmPage = () => (
  <Screen>
    <div className={styles.page}>
      <QuranBanner title={text("holy_quran")} icon="book" />
      <MenuCard
        title={text("full_text_holy_quran")}
        subtitle={text("individual_recitation")}
        icon="quran_book"
        onPress={() => pushScreenRoute("QuranIndexScreen")}
      />
      <MenuCard
        title={text("mahdavi_verses")}
        subtitle={text("complete_list_of_mahdivi_verses_in_the_holy_quran")}
        icon="mahdavi_ayat_menu"
        onPress={() => pushScreenRoute("ImamVerseListScreen")}
      />
      <MenuCard
        title={text("join_nationwide_completion")}
        subtitle={text("quran_request_read")}
        icon="prayers_2"
        onPress={() => runIfLoggedIn(() => pushScreenRoute("QuranCompletionScreen"))}
      />
      <MenuCard
        title={text("analytics")}
        subtitle={text("quran_comprehensive_individual_reports")}
        icon="reports"
        onPress={() => runIfLoggedIn(() => pushScreenRoute("CompletionReportsScreen"))}
      />
      <MenuCard
        title={text("set_quran_completion_reminder")}
        subtitle={text("quran_reminder_participate")}
        icon="timer"
        onPress={() => runIfLoggedIn(openReminder)}
      />
    </div>
  </Screen>
);

async function openReminder(): Promise<void> {
  if (await askForReminderPermissions()) await pushScreenRoute("CompletionReminderScreen");
}

interface MenuCardProps {
  title: string;
  subtitle: string;
  icon: IconName;
  onPress: () => unknown;
}

const MenuCard = ({ title, subtitle, icon, onPress }: MenuCardProps) => (
  <Pressable className={styles.card} radius={20} onPress={onPress}>
    <span className={styles.text}>
      <strong className={styles.title}>{title}</strong>
      <span className={styles.subtitle}>{subtitle}</span>
    </span>
    <Icon name={icon} size={40} color="var(--accent-teal)" />
  </Pressable>
);
