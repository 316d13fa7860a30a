import { useEffect } from "react";
import { appNavigator } from "../core/navigation/navigation";
import { prepareSession } from "./prepare_session";
import { startServices } from "./start_services";

/** The app's first page, which also follows a sign-out. It looks like the picture that index.html begins with. */
export function StartScreen() {
  useEffect(() => {
    void prepareSession().then(() => {
      appNavigator().resetToScreen("MainPage");
      startServices();
    });
  }, []);
  return (
    <div className="splash">
      <img src="/images/logo_splash.svg" alt="ولمور" width="180" height="180" />
      <span className="splash-loader" />
    </div>
  );
}
