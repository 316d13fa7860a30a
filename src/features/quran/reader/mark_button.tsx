import type { ReactNode } from "react";
import { Icon } from "../../../ui/controls/icon";
import { Pressable, type PressableProps } from "../../../ui/controls/pressable";
import type { QuranMark } from "../marks/quran_marks";
import { useQuranMark } from "../marks/use_quran_mark";

interface MarkButtonProps extends Omit<PressableProps, "onPress"> {
  mark: QuranMark;
  children: ReactNode;
}

/** The name of a place or a verse with its star. A tap on either makes it a favourite. */
export function MarkButton({ mark, children, ...pressable }: MarkButtonProps) {
  const { isMarked, toggle } = useQuranMark(mark);
  return (
    <Pressable {...pressable} aria-pressed={isMarked} onPress={toggle}>
      {children}
      <Icon
        name={isMarked ? "star_filled" : "star_outlined"}
        size={14}
        color={isMarked ? "var(--accent-teal)" : "var(--icon-grey)"}
      />
    </Pressable>
  );
}
