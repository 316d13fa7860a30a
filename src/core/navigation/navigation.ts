import { serviceRegistry } from "../registry/service_registry";
import { Navigator } from "./navigator";

/** The app's one stack of screens, dialogs and sheets. */
export const appNavigator = (): Navigator => serviceRegistry.get(Navigator);

/** Opens a screen on top and gives its result once it has closed. */
export const pushScreenRoute: Navigator["pushScreenRoute"] = (name, ...values) =>
  appNavigator().pushScreenRoute(name, ...values);

/** Opens a screen in place of the one on top. */
export const replaceScreen: Navigator["replaceScreen"] = (name, ...values) =>
  appNavigator().replaceScreen(name, ...values);

export const returnToFirstScreen = (): void => appNavigator().returnToFirstScreen();
