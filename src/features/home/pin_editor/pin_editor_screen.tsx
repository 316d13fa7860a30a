import { useEffect } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { Pressable } from "../../../ui/controls/pressable";
import { SectionHeader } from "../../../ui/controls/section_header";
import { ErrorView } from "../../../ui/feedback/error_view";
import { LoadingView } from "../../../ui/feedback/loading_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { AppFace } from "../apps/app_face";
import { PinBadge } from "../apps/pin_badge";
import type { PinsHolder } from "../apps/pins_holder";
import type { HomeApp } from "../records/home_app";
import type { AppsSection } from "../records/home_section";
import { isFixedPin } from "../records/pinned_app";
import { loadAppsToPin } from "./load_apps_to_pin";
import styles from "./pin_editor_screen.module.css";
import { PinRow } from "./pin_row";

export interface PinEditorArguments {
  readonly pins: PinsHolder;
}

/** Chooses the apps that are pinned to the home page, which shows each change at once. */
export function PinEditorScreen({ args: { pins } }: { args: PinEditorArguments }) {
  const holder = useHolder(() => new RequestHolder(() => loadAppsToPin(pins)));
  const state = useHolderState(holder);
  useEffect(() => void holder.load(), [holder]);

  const toggle = async (app: HomeApp) => {
    const change = await pins.toggle(app);
    if (change?.failure) showToastMessage(change.failure, 3000);
  };

  return (
    <Screen title="ویرایش پین شده">
      {state.status === "success" ? (
        <div className={styles.page}>
          <div className={styles.card}>
            <PinRow pins={pins} onRemove={toggle} />
          </div>
          {state.data.map((section) => (
            <AppsToPin key={section.id} section={section} pins={pins} onToggle={toggle} />
          ))}
        </div>
      ) : state.status === "error" ? (
        <ErrorView message={state.message} onRetry={() => holder.load()} />
      ) : (
        <LoadingView />
      )}
    </Screen>
  );
}

interface AppsToPinProps {
  section: AppsSection;
  pins: PinsHolder;
  onToggle: (app: HomeApp) => unknown;
}

function AppsToPin({ section, pins, onToggle }: AppsToPinProps) {
  const state = useHolderState(pins);
  return (
    <section>
      <SectionHeader title={section.name} iconUrl={section.icon} padding="0 0 15px" />
      <ul className={styles.apps}>
        {section.items.map((app) => {
          const pin = state.pins.find(({ id }) => id === app.id);
          const isFixed = pin !== undefined && isFixedPin(pin);
          return (
            <li key={app.id}>
              <Pressable
                className={styles.app}
                aria-pressed={pin !== undefined}
                aria-disabled={isFixed}
                onPress={isFixed ? undefined : () => onToggle(app)}
              >
                <AppFace
                  app={app}
                  iconSize={30}
                  badge={
                    <PinBadge
                      icon={pin ? "tick_2" : "pin_outline"}
                      iconSize={pin ? 14 : 12}
                      color="#00dbbf"
                      busy={state.changing.includes(app.id)}
                    />
                  }
                />
              </Pressable>
            </li>
          );
        })}
      </ul>
    </section>
  );
}
