import { Popover } from "radix-ui";
import { type ReactElement, useState } from "react";
import type { PressableProps } from "./pressable";
import styles from "./tip.module.css";

interface TipProps {
  text: string;
  /** The button that shows and hides it. */
  children: (press: Pick<PressableProps, "onPress">) => ReactElement;
}

/** A text of a few words or lines that lies beside its button, until the next tap anywhere. */
export function Tip({ text, children }: TipProps) {
  const [layer, setLayer] = useState<Element | null>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <Popover.Root open={isOpen} onOpenChange={setOpen}>
      {/* What opens over the screen then lies over its tip too. */}
      <Popover.Trigger asChild ref={(button) => setLayer(button?.closest("[data-route]") ?? null)}>
        {children({ onPress: () => setOpen(!isOpen) })}
      </Popover.Trigger>
      <Popover.Portal container={layer}>
        <Popover.Content className={styles.tip} role="note" sideOffset={4} collisionPadding={8}>
          {text}
        </Popover.Content>
      </Popover.Portal>
    </Popover.Root>
  );
}
