import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { LabelButton } from "../controls/label_button";
import { Text } from "../controls/text";
import { useRoute } from "../screen/route_context";
import styles from "./nothing_found.module.css";

/** In place of results: how to search better, and a way back. */
export function NothingFound() {
  const route = useRoute();
  return (
    <div className={styles.view}>
      <Icon name="search_3" size={110} color="var(--accent-teal)" />
      <Text as="h2" size={16} weight={700} color="title">
        {text("no_search_results")}
      </Text>
      <Text align="center">{text("search_suggestion")}</Text>
      <LabelButton
        label={text("return_word")}
        background="var(--card-surface)"
        padding="13px 24px"
        onPress={() => route.close()}
      />
    </div>
  );
}
