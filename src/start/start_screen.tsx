import { useEffect } from "react";
import { appNavigator } from "../core/navigation/navigation";

/** Where the end of a session leads: to a main page that begins anew. */
export function StartScreen() {
  useEffect(() => appNavigator().resetToScreen("MainPage"), []);
  return null;
}
