import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { PinsHolder } from "../apps/pins_holder";
import { HomeRepository } from "../home_repository";
import type { AppsSection } from "../records/home_section";

/** All apps that can be pinned. The pins come with them. */
export async function loadAppsToPin(pins: PinsHolder): Promise<readonly AppsSection[]> {
  const [sections] = await Promise.all([new HomeRepository().fetchApps(), pins.load()]);
  await pins.beginOwnList().catch(handleGlobalException);
  return sections;
}
