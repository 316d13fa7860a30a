import { useState } from "react";
import { text } from "../../../l10n/texts";
import { PhoneField } from "../../../ui/controls/phone_field";
import { VerifyButton } from "../../../ui/controls/verify_button";
import { TextField } from "../../../ui/inputs/text_field";
import {
  type ContactEntry,
  changeContactEntry,
  confirmContactEntry,
  contactOfEntry,
  isContactConfirmed,
} from "../records/contact_entry";
import { confirmNewContact } from "../verification_code/confirm_new_contact";

interface ContactFieldProps {
  entry: ContactEntry;
  onChange: (entry: ContactEntry) => void;
  error?: string;
}

/** The user's mobile number or e-mail address. A new one is the user's as soon as a code has confirmed it. */
export function ContactField({ entry, onChange, error }: ContactFieldProps) {
  const [editable, setEditable] = useState(entry.text === "");
  const change = (typed: string) => onChange(changeContactEntry(entry, typed));
  const verify = async () => {
    if (await confirmNewContact(contactOfEntry(entry))) onChange(confirmContactEntry(entry));
  };

  if (entry.kind === "phone") {
    return (
      <PhoneField
        value={entry.text}
        onChange={change}
        countryCode="98"
        verified={entry.confirmed}
        onVerify={verify}
        error={error}
      />
    );
  }
  return (
    <TextField
      label={text("email")}
      value={entry.text}
      onChange={change}
      leftToRight
      type="email"
      autoComplete="email"
      readOnly={!editable}
      error={error}
      suffix={
        entry.text !== "" && (
          <VerifyButton
            editable={editable}
            onEdit={() => setEditable(true)}
            approved={isContactConfirmed(entry)}
            onVerify={verify}
          />
        )
      }
    />
  );
}
