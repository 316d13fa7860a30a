import { type KeyboardEvent, useEffect, useRef } from "react";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { arrowStep } from "../../../ui/inputs/arrow_step";
import { RemovableRows } from "../../../ui/lists/removable_rows";
import { Strip } from "../../../ui/lists/strip";
import { useHolderState } from "../../../ui/screen/use_holder";
import { AppFace } from "../apps/app_face";
import { PinBadge } from "../apps/pin_badge";
import type { PinsHolder } from "../apps/pins_holder";
import type { HomeApp } from "../records/home_app";
import { isFixedPin, isPinLimitReached, type PinnedApp } from "../records/pinned_app";
import styles from "./pin_row.module.css";
import { useDragOrder } from "./use_drag_order";

interface PinRowProps {
  pins: PinsHolder;
  onRemove: (app: HomeApp) => unknown;
  onMove: (pin: PinnedApp, place: number) => unknown;
}

const places = 4;

/** The pinned apps. A tap takes one away; dragging, or the arrow keys, put it in another place. */
export function PinRow({ pins, onRemove, onMove }: PinRowProps) {
  const { pins: apps, changing } = useHolderState(pins);
  const row = useRef<HTMLUListElement>(null);
  const fixed = apps.filter(isFixedPin).length;
  const itemProps = useDragOrder(row, {
    first: fixed,
    end: apps.length,
    onMove: (from, to) => onMove(apps[from]!, to),
  });

  const shownCount = useRef(0);
  useEffect(() => {
    const hasGrown = apps.length > shownCount.current;
    shownCount.current = apps.length;
    if (hasGrown) row.current?.lastElementChild?.scrollIntoView({ behavior: "smooth", block: "nearest" });
  }, [apps.length]);

  const moveByKey = (place: number) => (event: KeyboardEvent<HTMLElement>) => {
    const step = arrowStep(event);
    if (step === 0) return;
    event.preventDefault();
    const target = place + step;
    if (place >= fixed && target >= fixed && target < apps.length) onMove(apps[place]!, target);
  };

  const free =
    apps.length < places ? places - apps.length : apps.length > places && !isPinLimitReached(apps) ? 1 : 0;
  return (
    <RemovableRows count={apps.length}>
      <Strip ref={row} edge={14} fits={places}>
        {apps.map((app, place) => {
          const isFixed = isFixedPin(app);
          return (
            <li key={app.id} className={styles.pin} {...itemProps(place)}>
              <Pressable
                className={styles.button}
                aria-keyshortcuts={isFixed ? undefined : "ArrowLeft ArrowRight"}
                aria-disabled={isFixed}
                onKeyDown={moveByKey(place)}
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
          <li key={`free ${place}`} className={`${styles.pin} ${styles.free}`}>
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
