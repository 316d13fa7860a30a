import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Picture } from "../../../ui/media/picture";
import { choosePhoto } from "../profile_form/choose_photo";
import { usePhotoAddress } from "../profile_form/use_photo_address";
import styles from "./official_photo_field.module.css";

interface OfficialPhotoFieldProps {
  /** The photo on file. */
  url: string | undefined;
  /** A new one, which is sent with the form. */
  value: File | undefined;
  onChange: (value: File | undefined) => void;
}

const size = { bytes: 3_000_000, pixels: 2000 };

export function OfficialPhotoField({ url, value: photo, onChange }: OfficialPhotoFieldProps) {
  const [hidesFiled, setHidesFiled] = useState(false);
  const chosen = usePhotoAddress(photo);
  const shown = photo ? chosen : hidesFiled ? undefined : url;

  const choose = async () => {
    const choice = await choosePhoto(size);
    if (!choice?.file) return;
    if (choice.file.size > size.bytes) showToastMessage(text("size_of_image_gt"), 3000);
    else onChange(choice.file);
  };
  const remove = () => (photo ? onChange(undefined) : setHidesFiled(true));

  return (
    <section className={styles.photo}>
      <Text as="h2" size={14} weight={700} color="title">
        {text("submit_official_photo")}
      </Text>
      <div className={styles.frame}>
        {shown ? (
          <>
            <Picture src={shown} alt={text("submit_official_photo")} ratio={16 / 9} fit="contain" />
            <div className={styles.remove}>
              <IconButton
                icon="delete_2"
                size={17.5}
                color="white"
                label={text("delete_image")}
                onPress={remove}
              />
            </div>
          </>
        ) : (
          <Pressable className={styles.empty} onPress={choose}>
            <Icon name="image" size={72} color="var(--icon-grey)" />
            {text("tap_to_add_photo")}
          </Pressable>
        )}
      </div>
      <Text weight={700}>{text("photo_submission_rules")}</Text>
      <Text>{text("image_size_extension")}</Text>
    </section>
  );
}
