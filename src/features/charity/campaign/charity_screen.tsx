import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { Icon } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { Screen } from "../../../ui/screen/screen";
import styles from "./campaign.module.css";
import { CampaignActions } from "./campaign_menu";

/** The least that the campaign takes, in thousands of toman. */
export const leastSupport = 30;

/** The campaigns that take donations. */
export function CharityScreen() {
  return (
    <Screen actions={<CampaignActions />}>
      <div className={styles.page}>
        <CharityBanner />
        <TapCard
          label={text("mid_shaban_celebration_preparation_campaign")}
          padding="0"
          onPress={() => pushScreenRoute("CharityCampaignDetailsScreen")}
        >
          <img className={styles.picture} src="/images/lanterns.svg" alt="" />
          <div className={styles.card}>
            <Text as="h2" size={14} weight={700} color="title">
              {text("mid_shaban_celebration_preparation_campaign")}
            </Text>
            <Text>{text("orvani_telm_charitable_institute")}</Text>
            <Text weight={700} color="var(--accent-text)">
              {text("support_option", ` ${leastSupport}`)}
            </Text>
            <span className={styles.more}>
              {text("more_detail")}
              <Icon name="arrow_left" size={16} />
            </span>
          </div>
        </TapCard>
      </div>
    </Screen>
  );
}

export const CharityBanner = () => (
  <Banner
    colors={["#3be634", "#31f2b7"]}
    tint="#13ec28"
    title={text("mahdavi_title")}
    icon="gift"
    iconSize={22}
  />
);
