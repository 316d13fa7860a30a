import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { Text } from "../../../ui/controls/text";
import { TopBar } from "../../../ui/controls/top_bar";
import { DialogButton } from "../../../ui/feedback/dialog_button";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import styles from "./privacy_policy_screen.module.css";

const paragraphs = [
  "privacy_policy_intro",
  "privacy_policy_info_collection",
  "privacy_policy_info_collection_intro",
  "privacy_policy_info_collection_direct",
  "privacy_policy_app_info",
  "privacy_policy_location_info",
  "privacy_policy_audio_record_info",
  "privacy_policy_foreground_service_info",
  "privacy_policy_support_assurance",
] as const;

/** Closes with whether the user accepts the policy, and with nothing when he goes back. */
export function PrivacyPolicyScreen() {
  const route = useRoute<boolean>();
  const buttons = (
    <footer className={styles.buttons}>
      <DialogButton label={text("cancel")} fill="var(--cancel-gradient)" onPress={() => route.close(false)} />
      <DialogButton label={text("accept")} fill="#7f4cff" onPress={() => route.close(true)} />
    </footer>
  );
  const header = (
    <>
      <TopBar />
      <div className={styles.banner}>
        <Banner
          colors={["#7f4cff", "#6b77ec"]}
          tint="#b79cff"
          title={text("user_privacy_title")}
          icon="lock"
          iconBox="#9a73ff"
        />
      </div>
    </>
  );
  return (
    <Screen topBar={header} footer={buttons}>
      <article className={styles.policy}>
        <Text as="h2" weight={700} color="title">
          {text("privacy_policy")}
        </Text>
        {paragraphs.map((key) => (
          <Text key={key} align="justify">
            {text(key)}
          </Text>
        ))}
      </article>
    </Screen>
  );
}
