import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { doubleTapEnd } from "../../../ui/controls/double_tap";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { Avatar } from "../../../ui/media/avatar";
import { Picture } from "../../../ui/media/picture";
import { showContactSheet } from "../contact/show_contact_sheet";
import { OrganisationRepository } from "../organisation_repository";
import type { Organisation } from "../records/organisation";
import { shortNumber } from "../short_number";
import styles from "./organisation_head.module.css";

/** Who the organisation is, how many follow it, and how to get in touch with it. */
export function OrganisationHead({ organisation }: { organisation: Organisation }) {
  const { id, name, banner, image, isVerified, description, contact } = organisation;
  const [chosen, choose] = useState<boolean>();
  const isFollowed = chosen ?? organisation.isFollowed;
  const followers = organisation.followers + Number(isFollowed) - Number(organisation.isFollowed);
  /** It shows at once, and goes back when the service refuses. */
  const toggle = async () => {
    choose(!isFollowed);
    const sending = new OrganisationRepository().setFollowed(id, !isFollowed).catch((error) => {
      choose(isFollowed);
      toastFailure(error);
    });
    await Promise.all([sending, doubleTapEnd()]);
  };
  const openConversation = () =>
    runIfLoggedIn(() =>
      pushScreenRoute("PortalConversationScreen", { id, name, image, isVerified, description }),
    );
  return (
    <header className={styles.head}>
      <div className={styles.banner}>
        {banner && <Picture src={banner} height="100%" failure={null} eager />}
      </div>
      <div className={styles.avatar}>
        <Avatar src={image} size={90} verified={isVerified} />
      </div>
      <Text as="h1" size={16} weight={700} color="title" lines={2} align="center">
        {name}
      </Text>
      <p className={styles.followers}>
        <strong>{shortNumber(followers)}</strong>
        {text("followers")}
      </p>
      <div className={styles.actions}>
        {contact.size > 0 && (
          <Pressable
            className={styles.contact}
            radius={15}
            aria-label={text("means_of_communication")}
            onPress={() => showContactSheet(contact)}
          >
            <Icon name="arrow_down" size={18} color="var(--icon-grey)" />
          </Pressable>
        )}
        <LabelButton
          label={text("send_message")}
          padding="0 15px"
          radius={15}
          background="var(--tile-fill)"
          onPress={openConversation}
        />
        <Pressable
          className={styles.follow}
          background={isFollowed ? "var(--teal-gradient)" : "var(--follow-gradient)"}
          splash="#ffffff3d"
          radius={15}
          aria-pressed={isFollowed}
          onPress={() => runIfLoggedIn(toggle)}
        >
          {text(isFollowed ? "following" : "follow")}
        </Pressable>
      </div>
    </header>
  );
}
