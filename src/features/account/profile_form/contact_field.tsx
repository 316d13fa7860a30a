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
  findContactError,
  isContactConfirmed,
} from "../records/contact_entry";
import { confirmNewContact } from "../verification_code/confirm_new_contact";

interface ContactFieldProps {
  value: ContactEntry;
  onChange: (value: ContactEntry) => void;
  error?: string;
}

/** The user's mobile number or e-mail address. A new one is the user's as soon as a code has confirmed it. */
export function ContactField({ value: contact, onChange, error }: ContactFieldProps) {
  const [editable, setEditable] = useState(contact.text === "" || !isContactConfirmed(contact));
  const [refusal, setRefusal] = useState<string>();
  const change = (typed: string) => {
    setRefusal(undefined);
    onChange(changeContactEntry(contact, typed));
  };
  const verify = async () => {
    const found = findContactError(contact);
    setRefusal(found);
    if (found) return;
    if (await confirmNewContact(contactOfEntry(contact))) onChange(confirmContactEntry(contact));
  };

  if (contact.kind === "phone") {
    return (
      <PhoneField
        value={contact.text}
        onChange={change}
        countryCode="98"
        verified={contact.confirmed}
        onVerify={verify}
        error={refusal ?? error}
      />
    );
  }
  return (
    <TextField
      label={text("email")}
      value={contact.text}
      onChange={change}
      leftToRight
      type="email"
      autoComplete="email"
      readOnly={!editable}
      error={refusal ?? error}
      suffix={
        contact.text !== "" && (
          <VerifyButton
            editable={editable}
            onEdit={() => setEditable(true)}
            approved={isContactConfirmed(contact)}
            onVerify={verify}
          />
        )
      }
    />
  );
}
