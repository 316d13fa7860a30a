import { useEffect } from "react";
import { latinLang } from "../../../l10n/latin_lang";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { useErrorDialog } from "../../../ui/feedback/use_request_dialogs";
import { TextField } from "../../../ui/inputs/text_field";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { AccountRepository } from "../account_repository";
import { FormError } from "../login/form_error";
import type { Contact } from "../records/contact";
import { CodeHolder, codeLength } from "./code_holder";
import { ResendRow } from "./resend_row";
import styles from "./verification_code_screen.module.css";

export interface SentCode extends Contact {
  /** In milliseconds since 1970. */
  readonly sentAt: number;
}

/** Takes the code that was sent to the user and signs him in. Closes with true when that is done. */
export function VerificationCodeScreen({ args: contact }: { args: SentCode }) {
  const route = useRoute<true>();
  const holder = useHolder(() => {
    const repository = new AccountRepository();
    const requests = {
      // Whoever goes back before the answer does not want to be signed in.
      verifyCode: (code: string, signal: AbortSignal) => repository.verifySignInCode(contact, code, signal),
      resendCode: () => repository.requestSignInCode(contact),
    };
    return new CodeHolder(requests, contact.sentAt);
  });
  const { code, error, verification } = useHolderState(holder);
  const isSending = verification.status === "loading";
  useErrorDialog(verification, { duringSignIn: true });

  const closeIfRight = async (isRight: Promise<boolean>) => {
    if (await isRight) route.close(true);
  };
  useEffect(() => {
    void holder.awaitSmsCode().then((isRight) => isRight && route.close(true));
  }, [holder, route]);

  return (
    <Screen>
      <div className={styles.page}>
        <div className={styles.emblem}>
          <Icon name="rating" size={25} color="white" />
        </div>
        <Text as="h1" size={16} weight={700} color="title">
          {text("enter_verification_code")}
        </Text>
        <Text>
          {text(`verification_code_subtitle_${contact.kind}_prefix`)}
          <bdi className={styles.contact} lang={latinLang(contact.value)}>
            {contact.value}
          </bdi>
          {text(`verification_code_subtitle_${contact.kind}_suffix`)}
        </Text>
        <FormError message={error} />
        <TextField
          label={text("verification_code_hint")}
          value={[...code].join(" ")}
          onChange={(typed) => closeIfRight(holder.changeCode(typed))}
          onSubmit={() => closeIfRight(holder.submitCode())}
          leftToRight
          autoFocus
          digits
          maxLength={codeLength}
          autoComplete="one-time-code"
          enterKeyHint="done"
          readOnly={isSending}
          prefix={<Icon name="profile_login" size={28} color="var(--accent-teal)" />}
        />
        <ResendRow holder={holder} />
        <GradientButton
          label={text("submit_and_continue")}
          fontSize={13.5}
          busy={isSending || verification.status === "success"}
          onPress={() => closeIfRight(holder.submitCode())}
        />
      </div>
    </Screen>
  );
}
