import { text } from "../../../l10n/texts";
import { ToolButton } from "../../../ui/controls/tool_button";
import type { Mark } from "./mark_repository";
import type { ShownMark } from "./use_mark";

interface MarkToolProps {
  mark: Mark;
  /** From `useMark`. */
  shown: ShownMark;
  disabled?: boolean;
}

const looks = {
  like: { icon: "like_face", setIcon: "like_fill", label: "like" },
  bookmark: { icon: "bookmark", setIcon: "bookmark_fill", label: "favorite" },
} as const;

/** Likes or bookmarks what a page shows. */
export function MarkTool({ mark, shown, disabled }: MarkToolProps) {
  const { icon, setIcon, label } = looks[mark];
  return (
    <ToolButton
      icon={shown.isSet ? setIcon : icon}
      label={text(label)}
      active={shown.isSet}
      busy={shown.isWorking}
      disabled={disabled}
      onPress={shown.toggle}
    />
  );
}
