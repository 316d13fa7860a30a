import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { Text } from "../../../ui/controls/text";
import { Screen } from "../../../ui/screen/screen";
import { aboutCelebration } from "./about_celebration";
import styles from "./campaign.module.css";
import { CampaignMenu } from "./campaign_menu";

export function CharityCampaignDetailsScreen() {
  return (
    <Screen title={text("charity_details_title")} actions={<CampaignMenu />}>
      <div className={styles.page}>
        <section className={styles.surface}>
          <Text as="h2" size={14} weight={700} color="title" lines={1}>
            {text("campaign_for_preparing_the_mid_shaban_celebrations")}
          </Text>
          <Text lines={1}>{text("orvani_telm_charity_foundation")}</Text>
        </section>
        <Heading icon="folder">{text("about_campaign")}</Heading>
        <Text size={13} align="justify">
          {aboutCelebration}
        </Text>
        <GradientButton
          label={text("make_donation")}
          onPress={() => pushScreenRoute("CampaignDonationScreen")}
        />
      </div>
    </Screen>
  );
}
