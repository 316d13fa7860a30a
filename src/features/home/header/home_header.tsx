import { pushScreenRoute } from "../../../core/navigation/navigation";
import { Badge } from "../../../ui/controls/badge";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Pressable } from "../../../ui/controls/pressable";
import { useHolderState } from "../../../ui/screen/use_holder";
import { loadOpened } from "../load_opened";
import { unseenMessageCount } from "../unseen_messages";
import styles from "./home_header.module.css";

/** The top bar of the main page's tabs: the side menu and the way to a search, by default that of the whole app. */
export function HomeHeader({ onSearch = () => pushScreenRoute("GlobalSearchScreen") }) {
  const count = useHolderState(unseenMessageCount);
  const openMenu = async () =>
    (await loadOpened(() => import("../side_drawer/show_side_menu")))?.showSideMenu();
  return (
    <header className={styles.header}>
      <Badge hidden={count === 0} offset={[6, 14]}>
        <IconButton icon="hamber_menu" size={40} label="منو" color="var(--header-ink)" onPress={openMenu} />
      </Badge>
      <Pressable className={styles.search} radius={15} onPress={onSearch}>
        <span className={styles.hint}>چیزی را جستجو کنید...</span>
        <Icon name="search_2" size={28} color="var(--header-ink)" />
      </Pressable>
    </header>
  );
}
