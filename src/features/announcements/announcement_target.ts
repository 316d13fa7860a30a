import type { ScreenTaking, ScreenTarget } from "../../core/navigation/navigator";
import type { UserNotification } from "./records/user_notification";

/** By feature: its own screen, and the one that shows a single item of it. */
const screens = new Map<
  string | undefined,
  { readonly all: ScreenTaking; readonly one?: ScreenTaking<{ id: number }> }
>([
  ["ticket", { all: "SupportTicketsPage" }],
  ["abstinence", { all: "AbstinencesPage", one: "AbstinenceProgrammeScreen" }],
  ["competition", { all: "CompetitionsPage" }],
  ["idea", { all: "MyIdeasScreen", one: "MyIdeaDetailsScreen" }],
  ["doubt", { all: "DoubtsHistoryScreen", one: "DoubtDetailsScreen" }],
]);

/** The screen that a message is about; many are about none. */
export function announcementTarget({ projectName, node }: UserNotification): ScreenTarget | undefined {
  const found = screens.get(projectName);
  if (!found) return undefined;
  return found.one && node !== undefined
    ? { screen: found.one, values: { id: node } }
    : { screen: found.all };
}
