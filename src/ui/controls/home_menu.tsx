import { returnToFirstScreen } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Menu, type MenuEntry } from "./menu";

interface HomeMenuProps {
  /** The screen's own entries. */
  entries?: readonly MenuEntry[];
  /** Those that stand last. */
  more?: readonly MenuEntry[];
  color?: string;
}

/** The menu of a top bar, with the way back to the main page. */
export function HomeMenu({ entries = [], more = [], color }: HomeMenuProps) {
  const home = { label: text("returnMainPage"), icon: "home", onSelect: returnToFirstScreen } as const;
  return <Menu iconColor={color} entries={[...entries, home, ...more]} />;
}
