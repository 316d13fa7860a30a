import type { ComponentProps, ComponentType, ReactNode } from "react";
import { Notifier } from "../../core/state/notifier";
import { TopBar } from "../controls/top_bar";
import styles from "./screen.module.css";
import { useHolderState } from "./use_holder";

/** The bar of the playing audio, which stands in every screen's frame. The player's feature puts it here. */
export const playerBar = new Notifier<ComponentType | undefined>(undefined);

interface ScreenProps extends Omit<ComponentProps<typeof TopBar>, "background"> {
  /** What a screen reader calls the screen, where no title of its own is to be seen. */
  name?: string;
  /** In place of the usual top bar; null for none. */
  topBar?: ReactNode;
  /** Stays at the lower edge while the rest scrolls. */
  footer?: ReactNode;
  background?: string;
  /** Leaves out the bar of the playing audio, where the content has a player of its own. */
  hidesPlayer?: boolean;
  children: ReactNode;
}

/** The frame of a full-page screen: top bar, the playing audio, and the content, which scrolls. */
export function Screen({ name, topBar, footer, background, hidesPlayer, children, ...bar }: ScreenProps) {
  const PlayerBar = useHolderState(playerBar);
  return (
    <div className={styles.screen} style={{ background }}>
      {name && <h1 className={styles.name}>{name}</h1>}
      {topBar === undefined ? <TopBar {...bar} background={background} /> : topBar}
      {PlayerBar && !hidesPlayer && <PlayerBar />}
      <main className={styles.content}>{children}</main>
      {footer}
    </div>
  );
}
