import type { Route, ScreenTarget } from "../../../core/navigation/navigator";
import { Text } from "../../../ui/controls/text";
import { DialogCard } from "../../../ui/feedback/dialog_card";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { Row } from "../../../ui/lists/row";
import { openTarget } from "../../../ui/screen/open_target";
import type { SearchHit } from "../records/search_hit";
import styles from "./choose_passage.module.css";

/** Lets the user choose among the places of a prayer where the words stand, and opens it there. */
export async function choosePassage({ title, passages = [] }: SearchHit): Promise<void> {
  const dialog = showAppDialog((dialog: Route<ScreenTarget>) => (
    <DialogCard label="لیست فرازها">
      <div className={styles.head}>
        <Text as="h2" weight={700} color="title">
          لیست فرازها برای:
        </Text>
        <Text weight={700} color="var(--accent-text)">
          {passages.length} نتیجه
        </Text>
      </div>
      <Text>{title}</Text>
      <div className={styles.passages}>
        {passages.map(({ number, target }) => (
          <Row
            key={number}
            title={number === 0 ? "مقدمه" : `فراز شماره ${number}`}
            icon="mahdavi_icon"
            iconColor="var(--accent-teal)"
            padding="0 15px"
            radius={12}
            background="var(--soft-fill)"
            onPress={() => dialog.close(target)}
          />
        ))}
      </div>
    </DialogCard>
  ));
  const target = await dialog.closed;
  if (target) openTarget(target);
}
