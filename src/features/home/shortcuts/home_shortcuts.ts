import { disableAppShortcuts, getAppShortcuts } from "../../../core/home_screen/shortcuts";
import { openHomeApp } from "../apps/open_home_app";
import { HomeRepository } from "../home_repository";
import { type HomeApp, shortcutIdOf } from "../records/home_app";
import type { HomePage } from "../records/home_page";

const appsOf = ({ sections }: HomePage): readonly HomeApp[] =>
  sections.flatMap((section) => (section.kind === "apps" ? section.items : []));

/** Switches off the shortcuts on the phone's home screen whose apps the service no longer offers. */
export async function removeStaleHomeShortcuts(page: HomePage): Promise<void> {
  const offered = appsOf(page).map(shortcutIdOf);
  for (const id of await getAppShortcuts()) if (!offered.includes(id)) await disableAppShortcuts([id]);
}

/** Opens the app that a shortcut on the phone's home screen was made from, if there still is one. */
export async function openHomeShortcut(actionKey: string): Promise<void> {
  const repository = new HomeRepository();
  const page = repository.readStoredPage() ?? (await repository.fetchPage());
  const app = appsOf(page).find(({ link }) => link === actionKey);
  if (app) await openHomeApp(app, () => {});
}
