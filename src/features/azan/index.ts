export { type AzanAlarm, parseAzanAlarm } from "./azan_activity/azan_alarm";
export { AzanScreen } from "./azan_activity/azan_screen";
