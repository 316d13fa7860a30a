import { openTextLink } from "../../../core/links/open_address";
import { type TextKey, text } from "../../../l10n/texts";
import { Heading } from "../../../ui/controls/heading";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { showBottomSheet } from "../../../ui/feedback/bottom_sheet";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Row } from "../../../ui/lists/row";
import type { ContactField } from "../records/organisation";
import { contactLink } from "./contact_link";
import styles from "./show_contact_sheet.module.css";

type Account = Exclude<ContactField, "email" | "publicPhoneNumber">;

/** Where there is no logo to be had, the name stands on the tile. */
const looks: Readonly<Record<Account, { readonly name: TextKey; readonly logo?: IconName }>> = {
  bale: { name: "bale" },
  eita: { name: "eitaa" },
  instagram: { name: "instagram", logo: "organ_instagram" },
  rubika: { name: "rubika" },
  soroush: { name: "soroush" },
  telegram: { name: "telegram", logo: "organ_telegram" },
  twitter: { name: "twitter", logo: "organ_twitter" },
  whatsapp: { name: "whatsapp", logo: "organ_whatsapp" },
  youtube: { name: "youtube", logo: "organ_youtube" },
};

/** Shows the ways to an organisation. Each opens outside of the app. */
export function showContactSheet(contact: ReadonlyMap<ContactField, string>): void {
  const label = text("means_of_communication");
  const phone = contact.get("publicPhoneNumber");
  const open = (field: ContactField) => {
    const value = contact.get(field)!;
    if (!openTextLink(contactLink(field, value)))
      showToastMessage(text("go_to_this_address_social_link", value));
  };
  const accounts = [...contact.keys()].filter(
    (field): field is Account => field !== "email" && field !== "publicPhoneNumber",
  );
  showBottomSheet(
    () => (
      <div className={styles.sheet}>
        <Heading icon="folder" size={16}>
          {label}
        </Heading>
        {contact.has("email") && (
          <Row
            icon="share"
            iconColor="var(--accent-teal)"
            title={text("send_email")}
            padding="18px"
            background="var(--tile-fill)"
            onPress={() => open("email")}
          />
        )}
        {phone && (
          <Row
            icon="share"
            iconColor="var(--accent-teal)"
            title={phone}
            trailing={text("phone_call")}
            arrow
            padding="18px"
            background="var(--tile-fill)"
            onPress={() => open("publicPhoneNumber")}
          />
        )}
        {accounts.length > 0 && (
          <div className={styles.accounts}>
            {accounts.map((account) => {
              const { name, logo } = looks[account];
              return (
                <Pressable
                  key={account}
                  className={styles.account}
                  background="var(--tile-fill)"
                  radius={15}
                  aria-label={text(name)}
                  onPress={() => open(account)}
                >
                  {logo ? <Icon name={logo} size={24} /> : text(name)}
                </Pressable>
              );
            })}
          </div>
        )}
      </div>
    ),
    { label, opensAt: "content" },
  );
}
