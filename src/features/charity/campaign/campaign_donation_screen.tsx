import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Text } from "../../../ui/controls/text";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { Screen } from "../../../ui/screen/screen";
import { AmountField } from "../payment/amount_field";
import { useDonation } from "../payment/use_donation";
import styles from "./campaign.module.css";
import { CampaignActions } from "./campaign_menu";
import { CharityBanner, leastSupport } from "./charity_screen";

/** In thousands of toman. */
const offered = [leastSupport, 100, 150];

/** A donation to the campaign, in toman. */
export function CampaignDonationScreen() {
  const { amount, button } = useDonation("toman", leastSupport * 1000);
  return (
    <Screen actions={<CampaignActions />}>
      <div className={styles.page}>
        <CharityBanner />
        <section className={styles.surface}>
          <Text as="h2" size={14} weight={700} color="title" lines={1}>
            {text("mid_shaban_celebration_preparation_campaign")}
          </Text>
          <Text lines={1}>{text("orvani_telm_charitable_institute")}</Text>
          <Text weight={700} color="var(--accent-text)">
            {text("target_amount", 30)}
          </Text>
        </section>
        <section className={styles.surface}>
          <Text as="h2" size={14} weight={700} color="title">
            {text("online_donation_payment")}
          </Text>
          <Text align="justify">{text("online_support_for_orvaniyat_institute_app")}</Text>
          <AmountField {...amount} />
          <ChoiceTiles
            label={text("amount_label")}
            choices={offered.map((thousands) => ({
              value: `${thousands}000`,
              label: `${thousands} ${text("thousand")} ${text("currency_toman")}`,
            }))}
            value={amount.value}
            onChange={amount.onChange}
            height={44}
            gap={5}
            outlined
          />
        </section>
        <GradientButton {...button} />
      </div>
    </Screen>
  );
}
