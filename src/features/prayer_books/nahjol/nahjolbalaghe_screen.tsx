import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { BookPage } from "../lists/book_page";
import { nahjolChapters } from "./nahjol_chapters";
import styles from "./nahjolbalaghe_screen.module.css";

/** The chapters of Nahj al-Balagha. */
export const NahjolbalagheScreen = () => (
  <BookPage
    title={text("complete_index_of_nahj_al_balagha")}
    favorites="nahjol"
    search={{ kind: "nahjol" }}
    hasTitles={false}
  >
    <div className={styles.chapters}>
      {nahjolChapters.map(({ type, title, count, icon }, index) => (
        <Pressable
          key={type}
          className={styles.chapter}
          radius={20}
          onPress={() => pushScreenRoute("NahjolChapterScreen", { type })}
        >
          <span className={styles.position}>{index + 1}</span>
          <span className={styles.text}>
            <strong className={styles.title}>{text(title)}</strong>
            <span className={styles.count}>{text("number_of_chapters", count)}</span>
            <span className={styles.link}>
              {text("open_list")}
              <Icon name="arrow_left" size={14} />
            </span>
          </span>
          <Icon name={icon} size={50} color="var(--accent-teal)" />
        </Pressable>
      ))}
    </div>
  </BookPage>
);
