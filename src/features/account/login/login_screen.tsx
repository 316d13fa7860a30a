import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { useErrorDialog } from "../../../ui/feedback/use_request_dialogs";
import { CheckBox } from "../../../ui/inputs/check_box";
import { TextField } from "../../../ui/inputs/text_field";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { untilOnTop } from "../../../ui/screen/until_on_top";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { FormError } from "./form_error";
import { LoginHolder } from "./login_holder";
import styles from "./login_screen.module.css";

/** Takes the user's mobile number or e-mail address and has a code sent there. */
export function LoginScreen() {
  const route = useRoute();
  const holder = useHolder(() => new LoginHolder());
  const { form, errors, submission } = useHolderState(holder);
  const isSending = submission.status === "loading";
  useErrorDialog(submission, { duringSignIn: true });

  const submitLogin = async () => {
    const contact = await holder.submit();
    if (!contact || !(await untilOnTop(route))) return;
    const isSignedIn = await pushScreenRoute("VerificationCodeScreen", { ...contact, sentAt: Date.now() });
    if (isSignedIn && (await untilOnTop(route))) appNavigator().closeTopScreensNamed("auth");
  };

  const readPrivacyPolicy = async () => {
    const privacyAccepted = await pushScreenRoute("PrivacyPolicyScreen");
    if (privacyAccepted !== undefined) holder.change({ privacyAccepted });
  };

  return (
    <Screen>
      <div className={styles.page}>
        <Banner
          colors={["#1dc2be", "#0fd9b2"]}
          tint="#9ff7e9"
          title={text("login_users")}
          icon="profile_login"
          iconBox="#3fe6cb"
        />
        <div className={styles.introduction}>
          <Text as="h2" size={16} weight={700} color="title">
            {text("login_to_account")}
          </Text>
          <Text align="justify">{text("membership_app_description")}</Text>
        </div>
        <FormError message={errors.identifier ?? errors.privacyAccepted} />
        <TextField
          label={text("email_or_phone")}
          value={form.identifier}
          onChange={(identifier) => holder.change({ identifier })}
          onSubmit={submitLogin}
          leftToRight
          autoComplete="username"
          enterKeyHint="send"
          readOnly={isSending}
          prefix={<Icon name="profile_login" size={28} color="var(--accent-teal)" />}
        />
        <div className={styles.privacy}>
          <CheckBox
            checked={form.privacyAccepted}
            onChange={(privacyAccepted) => holder.change({ privacyAccepted })}
            label={`${text("privacy_policy")} ${text("accept_privacy_policy")}`}
          />
          <div>
            <button type="button" className={styles.link} onClick={readPrivacyPolicy}>
              {text("privacy_policy")}
            </button>{" "}
            <button
              type="button"
              tabIndex={-1}
              onClick={() => holder.change({ privacyAccepted: !form.privacyAccepted })}
            >
              {text("accept_privacy_policy")}
            </button>
          </div>
        </div>
        <GradientButton
          label={text("login_button")}
          busy={isSending}
          disabled={!form.privacyAccepted}
          onPress={submitLogin}
          onDisabledPress={submitLogin}
        />
      </div>
    </Screen>
  );
}
