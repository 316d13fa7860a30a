import { appNavigator } from "../../../core/navigation/navigation";
import { signOut } from "../../../core/session/sign_out";

/** For a session that has lost its user: the app begins anew, signed out. */
export async function resetToStartPage(): Promise<void> {
  await signOut();
  appNavigator().resetToScreen("MainPage");
}
