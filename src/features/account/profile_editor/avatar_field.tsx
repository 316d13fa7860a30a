import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { Pressable } from "../../../ui/controls/pressable";
import { Ring } from "../../../ui/controls/ring";
import { Avatar } from "../../../ui/media/avatar";
import { choosePhoto } from "../profile_form/choose_photo";
import { showPhotoOptions } from "../profile_form/show_photo_options";
import { usePhotoAddress } from "../profile_form/use_photo_address";
import styles from "./avatar_field.module.css";

interface AvatarFieldProps {
  /** The picture that the user has. */
  url: string | undefined;
  /** A new one, which is sent with the form. */
  value: File | undefined;
  onChange: (value: File | undefined) => void;
}

/** It is shown as a small circle, and a camera's photo would take minutes on a slow line. */
const size = { bytes: 200_000, pixels: 800 };

export function AvatarField({ url, value: photo, onChange }: AvatarFieldProps) {
  const address = usePhotoAddress(photo);

  const choose = async (title?: string) => {
    const choice = await choosePhoto(size, title);
    if (choice) onChange(choice.file);
  };
  const pressPicture = async () => {
    if (!photo) return choose(text("select_profile_image"));
    const action = await showPhotoOptions<"delete" | "change">(text("edit_photo"), [
      { label: text("delete_image"), value: "delete" },
      { label: text("change_profile_image"), value: "change" },
    ]);
    if (action === "delete") onChange(undefined);
    if (action === "change") await choose();
  };

  return (
    <div className={styles.avatar}>
      <Pressable radius={70} aria-label={text("change_profile_image")} onPress={pressPicture}>
        <Ring colors={["var(--accent-teal)", "var(--page-background)"]} strokeWidth={8} size={140}>
          <Avatar src={address ?? url} size={110} />
        </Ring>
      </Pressable>
      <LabelButton
        label={text("change_profile_image")}
        icon="camera"
        iconSize={18}
        onPress={() => choose()}
      />
    </div>
  );
}
