import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { AlarmClock } from "../../../platform/alarms/alarm_clock";
import type { AzanAlarm } from "./azan_alarm";

const planKey = "AZAN_ALARMS";
const handledKey = "AZAN_ALARMS_HANDLED_UNTIL";

class AzanClock extends AlarmClock<AzanAlarm> {}

/** The one plan of all azans to come. */
export function azanClock(): AzanClock {
  serviceRegistry.registerLazyIfAbsent(AzanClock, () => {
    const settings = serviceRegistry.get(SettingsStore);
    const clock = new AzanClock({
      readPlan: () => JSON.parse(settings.readText(planKey) ?? "[]"),
      writePlan: (alarms) => settings.write(planKey, JSON.stringify(alarms)),
      readHandledUntil: () => settings.readNumber(handledKey) ?? 0,
      writeHandledUntil: (moment) => settings.write(handledKey, moment),
    });
    settings.onChangedElsewhere(planKey, clock.ringDue);
    return clock;
  });
  return serviceRegistry.get(AzanClock);
}
