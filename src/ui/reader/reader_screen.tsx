import { type ReactNode, useEffect, useState } from "react";
import { text } from "../../l10n/texts";
import { IconButton } from "../controls/icon_button";
import { showToastMessage } from "../feedback/toast";
import { useBackGuard } from "../screen/route_context";
import { Screen } from "../screen/screen";
import styles from "./reader_screen.module.css";

interface ReaderScreenProps {
  /** The name of what is read, such as a `Banner`. */
  heading: ReactNode;
  onOpenSettings?: () => unknown;
  /** Stands in the top bar, beside the settings and the full screen. Without it there is none of them. */
  menu?: ReactNode;
  /** A row of `ToolButton`s under the text; left out until it has loaded. */
  tools?: ReactNode;
  /** Leaves out the bar of the playing sound, which has a player in the text. */
  hidesPlayer?: boolean;
  /** The text and its `ReadingBar`; what stands in `OutsideFullScreen` is hidden in full screen. */
  children: ReactNode;
}

/** The frame of everything that is read for long. In full screen only the text and its bar are left. */
export function ReaderScreen({
  heading,
  onOpenSettings,
  menu,
  tools,
  hidesPlayer,
  children,
}: ReaderScreenProps) {
  const [isFull, setFull] = useState(false);
  useBackGuard(isFull, () => setFull(false));
  useEffect(() => {
    if (isFull) return showToastMessage(text("to_exifull_screen_mode_press_the_back_button"));
  }, [isFull]);
  const actions = (
    <>
      {onOpenSettings && (
        <IconButton icon="setting_4" label={text("settings")} size={26} onPress={onOpenSettings} />
      )}
      <IconButton icon="scanning" label="تمام صفحه" size={26} onPress={() => setFull(true)} />
      {menu}
    </>
  );
  return (
    <Screen
      topBar={isFull ? null : undefined}
      actions={menu && actions}
      background="var(--card-surface)"
      hidesPlayer={isFull || hidesPlayer}
    >
      <div className={styles.reader} data-full={isFull || undefined}>
        {!isFull && <div className={styles.heading}>{heading}</div>}
        <section className={styles.panel}>
          {children}
          {isFull && (
            <div className={styles.leave}>
              <IconButton
                icon="full_screen"
                label="خروج از تمام صفحه"
                size={18}
                onPress={() => setFull(false)}
              />
            </div>
          )}
        </section>
        {!isFull && tools && <div className={styles.tools}>{tools}</div>}
      </div>
    </Screen>
  );
}

/** Goes on there unseen, as the player of a recitation has to. */
export const OutsideFullScreen = ({ children }: { children: ReactNode }) => (
  <div className={styles.outside}>{children}</div>
);
