import { useState } from "react";
import { text } from "../../l10n/texts";
import { TextField } from "../inputs/text_field";
import styles from "./phone_field.module.css";
import { VerifyButton } from "./verify_button";

interface PhoneFieldProps {
  value: string;
  /** Gets all digits, with the prefix that a pasted number may have. */
  onChange: (digits: string) => void;
  countryCode: string;
  /** The number that is known to be the user's, without its leading 0. */
  verified?: string;
  onVerify: (digits: string) => unknown;
  error?: string;
}

/** A mobile number that has to be verified before it counts. Its button first opens it for writing. */
export function PhoneField({ value, onChange, countryCode, verified, onVerify, error }: PhoneFieldProps) {
  const [editable, setEditable] = useState(value === "" || value !== verified);
  return (
    <TextField
      label={text("mobile_number")}
      value={value}
      onChange={onChange}
      error={error}
      digits
      leftToRight
      type="tel"
      readOnly={!editable}
      prefix={<span className={styles.code}>+{countryCode}</span>}
      suffix={
        value !== "" && (
          <VerifyButton
            editable={editable}
            onEdit={() => setEditable(true)}
            approved={value === verified}
            onVerify={() => onVerify(value)}
          />
        )
      }
    />
  );
}
