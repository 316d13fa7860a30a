import { text } from "../../l10n/texts";
import { IconButton } from "./icon_button";

interface StarButtonProps {
  isMarked: boolean;
  onToggle: () => unknown;
}

/** Shows whether something is a favourite, and changes that. */
export const StarButton = ({ isMarked, onToggle }: StarButtonProps) => (
  <IconButton
    icon={isMarked ? "star_filled" : "star_outlined"}
    color={isMarked ? "var(--accent-teal)" : undefined}
    size={20}
    label={text("favorite")}
    aria-pressed={isMarked}
    onPress={onToggle}
  />
);
