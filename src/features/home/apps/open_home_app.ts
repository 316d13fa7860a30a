import { appNavigator } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/first_texts";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showToastMessage } from "../../../ui/feedback/toast";
import { openTarget } from "../../../ui/screen/open_target";
import type { HomeApp } from "../records/home_app";
import { findAppTarget } from "./app_targets";

/** For a finger that touches an app: by the time it lets go, the code of what it opens has come. */
export function expectHomeApp(app: HomeApp): void {
  const target = findAppTarget(app);
  if (target && target !== "nothing") appNavigator().expectScreen(target.screen);
}

/** Opens the feature that an app stands for. An app that this version does not know gets `onUnknown`. */
export async function openHomeApp(
  app: HomeApp,
  onUnknown: () => void = () => showToastMessage("با عرض پوزش، برنامه یافت نشد.", 3000),
): Promise<void> {
  const target = findAppTarget(app);
  if (!target) return onUnknown();
  if (target === "nothing") {
    showToastMessage(text("under_design"), 3000);
    return;
  }
  const open = async () => {
    const found = target.ask ? await target.ask() : target;
    if (found) openTarget(found);
  };
  if (target.needsAccount) await runIfLoggedIn(open);
  else await open();
}
