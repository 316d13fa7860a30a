import { Heading } from "../../../ui/controls/heading";
import { Pressable } from "../../../ui/controls/pressable";
import { showBottomSheet } from "../../../ui/feedback/bottom_sheet";
import styles from "./show_photo_options.module.css";

interface PhotoOption<Value> {
  readonly label: string;
  readonly value: Value;
}

/** Asks what to do about a photo. The sheet is closed when the answer comes. */
export function showPhotoOptions<Value>(
  title: string,
  options: readonly PhotoOption<Value>[],
): Promise<Value | undefined> {
  const sheet = showBottomSheet<Value>(
    ({ close }) => (
      <div className={styles.options}>
        <Heading icon="image" size={16}>
          {title}
        </Heading>
        {options.map(({ label, value }) => (
          <Pressable
            key={label}
            className={styles.option}
            background="var(--soft-fill)"
            radius={15}
            onPress={() => close(value)}
          >
            {label}
          </Pressable>
        ))}
      </div>
    ),
    { label: title, opensAt: "content" },
  );
  return sheet.closed;
}
