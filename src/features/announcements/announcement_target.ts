import type { LinkTarget } from "../../core/links/parse_app_link";
import type { ScreenName } from "../../core/navigation/navigator";
import type { UserNotification } from "./records/user_notification";

/** By feature: its own screen, and the one that shows a single item of it. */
const screens = new Map<string | undefined, { readonly all: ScreenName; readonly one?: ScreenName }>([
  ["ticket", { all: "SupportTicketsPage" }],
  ["abstinence", { all: "AbstinencesPage", one: "AbstinenceProgrammeScreen" }],
  ["competition", { all: "CompetitionsPage" }],
  ["idea", { all: "MyIdeasScreen", one: "MyIdeaDetailsScreen" }],
  ["doubt", { all: "DoubtsHistoryScreen", one: "DoubtDetailsScreen" }],
]);

/** The screen that a message is about; many are about none. */
export function announcementTarget({ projectName, node }: UserNotification): LinkTarget | undefined {
  const found = screens.get(projectName);
  if (!found) return undefined;
  return found.one && node !== undefined
    ? { screen: found.one, values: { id: node } }
    : { screen: found.all };
}
