import { useEffect, useState } from "react";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { followKeyboard } from "../../platform/keyboard/follow_keyboard";

const settingsKey = "keyboardSize";
const usualHeight = 350;
/** Milliseconds after which a keyboard has opened. */
const openingTime = 400;

interface Keyboard {
  /** What it takes of the screen now. */
  readonly height: number;
  /** What it takes when it is open, as it was last seen. */
  readonly fullHeight: number;
}

/** The phone's keyboard, for what takes its place. */
export function useKeyboard(): Keyboard {
  const settings = serviceRegistry.get(SettingsStore);
  const [height, setHeight] = useState(0);
  useEffect(() => followKeyboard(setHeight), []);
  useEffect(() => {
    if (height === 0) return;
    const timer = setTimeout(() => void settings.write(settingsKey, height), openingTime);
    return () => clearTimeout(timer);
  }, [height, settings]);
  return { height, fullHeight: height || (settings.readNumber(settingsKey) ?? usualHeight) };
}
