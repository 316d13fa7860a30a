import { text } from "../../l10n/texts";
import { FitText } from "../controls/fit_text";
import { Icon } from "../controls/icon";
import { Text } from "../controls/text";
import { ChoiceTiles } from "../inputs/choice_tiles";
import { SettingsCard } from "../settings/settings_card";
import type { PageViewType } from "./page_view_type";
import styles from "./reader_settings.module.css";

interface PageViewTypeChoiceProps {
  title: string;
  /** What is read. */
  book: "quran" | "prayer";
  value: PageViewType;
  onChange: (value: PageViewType) => void;
}

/** Lets the user choose between pages and a text that scrolls, and says what that means. */
export const PageViewTypeChoice = ({ title, book, value, onChange }: PageViewTypeChoiceProps) => (
  <SettingsCard>
    <div className={styles.section}>
      <Text as="h2" size={14} weight={700} color="title">
        {title}
      </Text>
      <Text color="body" align="justify">
        {text("reading_method_explanation", text(book))}
      </Text>
      <ChoiceTiles
        label={title}
        choices={[
          {
            value: "PageByPage",
            label: (
              <>
                <Icon name="more" size={20} />
                <FitText size={12} smallest={9} lines={2} weight={value === "PageByPage" ? 700 : 400}>
                  {text("pagination")}
                </FitText>
              </>
            ),
          },
          {
            value: "Scrollable",
            label: (
              <>
                <Icon name="scroll" size={20} />
                <FitText size={12} smallest={9} lines={2} weight={value === "Scrollable" ? 700 : 400}>
                  {text("scroll")}
                </FitText>
              </>
            ),
          },
        ]}
        value={value}
        onChange={onChange}
      />
    </div>
  </SettingsCard>
);
