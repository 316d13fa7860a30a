import { latinLang } from "../../l10n/latin_lang";
import { text } from "../../l10n/texts";
import { pickFile } from "../../platform/files/pick_file";
import { Icon } from "../controls/icon";
import { LabelButton } from "../controls/label_button";
import { markLatin } from "../controls/mark_latin";
import { Pressable } from "../controls/pressable";
import { showToastMessage } from "../feedback/toast";
import styles from "./file_field.module.css";

interface FileFieldProps {
  /** What stands in the field as long as it has no file. */
  label: string;
  /** Of the file that the field has. */
  fileName: string | undefined;
  /** How the names of the files end that can be taken, such as ".pdf"; all of them when left out. */
  endings?: readonly string[];
  /** Gets nothing when the user turned back or the file cannot be taken. */
  onPick: (file: File | undefined) => void;
  onRemove: () => void;
}

const megabyte = 1024 ** 2;
const largestImage = 5;

/** Attaches one file to a form. */
export function FileField({ label, fileName, endings, onPick, onRemove }: FileFieldProps) {
  const pick = async () => {
    const file = await pickFile(endings);
    const refusal = file && findRefusal(file, endings);
    if (refusal) showToastMessage(refusal, 5000);
    onPick(refusal ? undefined : file);
  };
  return (
    <div className={styles.field}>
      <Pressable className={styles.attach} radius={15} onPress={pick}>
        <Icon name="paper_clip" size={20} color="var(--accent-teal)" />
        <span className={styles.name} lang={latinLang(fileName ?? label)}>
          {markLatin(fileName ?? label)}
        </span>
      </Pressable>
      {fileName !== undefined && (
        <LabelButton
          icon="close"
          iconSize={14}
          iconColor="var(--error-text)"
          color="var(--error-text)"
          label={text("delete_file")}
          onPress={onRemove}
        />
      )}
    </div>
  );
}

function findRefusal({ name, size }: File, endings?: readonly string[]): string | undefined {
  if (endings && !endings.some((ending) => name.toLowerCase().endsWith(ending)))
    return "این نوع فایل را نمی‌توان پیوست کرد.";
  if (/\.(bmp|png|jpe?g)$/i.test(name) && size > largestImage * megabyte)
    return `${text("image_size_limit")} ${largestImage} ${text("image_size_limit_mb")}`;
  return undefined;
}
