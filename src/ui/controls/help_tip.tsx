import { text } from "../../l10n/texts";
import { IconButton } from "./icon_button";
import { Tip } from "./tip";

/** A question mark that explains something when it is tapped. */
export const HelpTip = ({ children, color }: { children: string; color?: string }) => (
  <Tip text={children}>
    {(press) => <IconButton icon="question" size={26} color={color} label={text("guide")} {...press} />}
  </Tip>
);
