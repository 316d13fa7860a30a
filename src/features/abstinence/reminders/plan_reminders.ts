import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { SettingsStore } from "../../../core/settings/settings_store";
import { nextMidnight } from "../../../dates/next_midnight";
import { currentLanguage } from "../../../l10n/language";
import { AbstinenceRepository, type ProgrammeKind } from "../abstinence_repository";
import type { Programme } from "../records/programme";
import { listReminders, promptId } from "./list_reminders";
import { promptTexts, startTexts } from "./reminder_texts";

const plannedAtKey = "abstinence_schedule_at_timestamp";
const cancelledKey = "abstinence_schedule_canceled_list";
const kinds = ["private", "public"] as const;
const day = 86_400_000;

const reminderProvider = () =>
  serviceRegistry.get(NotificationManager).findNotificationProvider("abstinence");
const settings = () => serviceRegistry.get(SettingsStore);

/** The lists whose reminders this window has planned. Only both together are a plan. */
const planned = new Set<ProgrammeKind>();

/** Puts the reminders of a list's programmes in the place of those that the list had. */
export async function planReminders(kind: ProgrammeKind, programmes: readonly Programme[]): Promise<void> {
  const provider = reminderProvider();
  planned.delete(kind);
  await settings().remove(plannedAtKey);
  await provider.replaceAll(async () => {
    for (const programme of programmes) {
      for (const { id, at, isStart } of listReminders(programme, new Date())) {
        // The user may have signed out or given his score meanwhile.
        if (!signedInNotifier.value) return;
        if (!isStart && readCancelledIds().includes(id)) continue;
        const request = {
          id,
          tag: kind,
          ...(isStart ? startTexts : promptTexts)[currentLanguage().code],
          data: { abstinence_id: String(programme.id) },
          category: "reminder",
          wakeUpScreen: true,
        } as const;
        await provider.scheduleLocalNotificationAt(at, request, nextMidnight(at));
      }
    }
  }, kind);
  if (!signedInNotifier.value) return;
  planned.add(kind);
  if (planned.size === kinds.length) await settings().write(plannedAtKey, Date.now());
}

/** Plans the reminders of all the user's programmes. */
export async function renewReminders(): Promise<void> {
  // If this fails, the next start makes up for it.
  await settings().remove(plannedAtKey);
  const repository = new AbstinenceRepository();
  await Promise.all(kinds.map(async (kind) => planReminders(kind, await repository.readProgrammes(kind))));
}

export function isReplanDue(): boolean {
  const age = Date.now() - (settings().readNumber(plannedAtKey) ?? 0);
  // What was planned in the future was planned by a wrong clock.
  return age < 0 || age >= 2 * day;
}

/** For a user who has signed out. */
export async function forgetReminders(): Promise<void> {
  planned.clear();
  await settings().remove(plannedAtKey);
  await reminderProvider().replaceAll(async () => {});
}

/** Once today's score is there, nobody needs to be asked for it, not by a later plan either. */
export async function cancelTodaysPrompt(programmeId: number): Promise<void> {
  const id = promptId(programmeId, new Date());
  // Those of earlier days are over.
  const latest = (settings().readTexts(cancelledKey) ?? []).slice(-50);
  await settings().write(cancelledKey, [...latest, String(id)]);
  await reminderProvider().cancelById(id);
}

const readCancelledIds = (): number[] =>
  (settings().readTexts(cancelledKey) ?? []).map((id) => (/^\d+$/.test(id) ? Number(id) : -1));
