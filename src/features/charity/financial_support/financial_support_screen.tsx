import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { AmountField } from "../payment/amount_field";
import { useDonation } from "../payment/use_donation";
import styles from "./financial_support_screen.module.css";

/** A donation to those who make the app. */
export function FinancialSupportScreen() {
  const route = useRoute();
  const { amount, button } = useDonation("rial");
  return (
    <Screen
      actions={<HomeMenu more={[{ label: text("exit"), icon: "exit", onSelect: () => route.close() }]} />}
      footer={
        <div className={styles.footer}>
          <GradientButton {...button} shadow />
        </div>
      }
    >
      <div className={styles.page}>
        <Banner
          colors={["#ff7a8a", "#ff9f6e"]}
          tint="#ffffff"
          title={text("financial_support_1")}
          icon="charity"
        />
        <div className={styles.card}>
          <Text as="h2" size={14} weight={700} color="title">
            {text("financial_support")}
          </Text>
          <Text align="justify">{text("donate_title")}</Text>
          <Text weight={700} color="title">
            {text("online_payment")}
          </Text>
          <AmountField {...amount} />
        </div>
      </div>
    </Screen>
  );
}
