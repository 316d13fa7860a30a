import { returnToFirstScreen } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Menu, type MenuEntry } from "./menu";

/** The menu of a top bar: the screen's own entries, then the way back to the main page. */
export function HomeMenu({ entries = [], color }: { entries?: readonly MenuEntry[]; color?: string }) {
  return (
    <Menu
      iconColor={color}
      entries={[...entries, { label: text("returnMainPage"), icon: "home", onSelect: returnToFirstScreen }]}
    />
  );
}
