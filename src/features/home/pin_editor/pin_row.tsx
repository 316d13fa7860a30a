import { useEffect, useRef } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { RemovableRows } from "../../../ui/lists/removable_rows";
import { Strip } from "../../../ui/lists/strip";
import { useHolderState } from "../../../ui/screen/use_holder";
import { AppFace } from "../apps/app_face";
import { PinBadge } from "../apps/pin_badge";
import type { PinsHolder } from "../apps/pins_holder";
import type { HomeApp } from "../records/home_app";
import { isFixedPin, isPinLimitReached } from "../records/pinned_app";
import styles from "./pin_row.module.css";

interface PinRowProps {
  pins: PinsHolder;
  onRemove: (app: HomeApp) => unknown;
}

const places = 4;

/** The pinned apps. A tap takes one away. */
export function PinRow({ pins, onRemove }: PinRowProps) {
  const { pins: apps, changing } = useHolderState(pins);
  const row = useRef<HTMLUListElement>(null);

  const shownCount = useRef(0);
  useEffect(() => {
    const hasGrown = apps.length > shownCount.current;
    shownCount.current = apps.length;
    if (hasGrown) row.current?.lastElementChild?.scrollIntoView({ behavior: "smooth", block: "nearest" });
  }, [apps.length]);

  const free =
    apps.length < places ? places - apps.length : apps.length > places && !isPinLimitReached(apps) ? 1 : 0;
  return (
    <RemovableRows count={apps.length}>
      <Strip ref={row} edge={14} fits={places}>
        {apps.map((app) => {
          const isFixed = isFixedPin(app);
          return (
            <li key={app.id}>
              <Pressable
                className={styles.button}
                aria-disabled={isFixed}
                onPress={isFixed ? undefined : () => onRemove(app)}
              >
                <AppFace
                  app={app}
                  iconSize={30}
                  flat
                  badge={
                    <PinBadge
                      icon={isFixed ? "pin_fill" : "minus"}
                      iconSize={isFixed ? 12 : 14}
                      color={isFixed ? "#00dbbf" : "#ff8686"}
                      busy={changing.includes(app.id)}
                    />
                  }
                />
              </Pressable>
            </li>
          );
        })}
        {Array.from({ length: free }, (_, place) => (
          <li key={`free ${place}`} className={styles.free}>
            <span className={styles.hole}>
              <Icon name="add" size={24} />
            </span>
            {text("empty")}
          </li>
        ))}
      </Strip>
    </RemovableRows>
  );
}
