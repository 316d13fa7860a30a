export { azanCallTitle } from "./alarms/azan_alarm";
export { azanClock } from "./alarms/azan_clock";
export { initAzanOnStartup } from "./init_azan";
export { AzanScreen } from "./ringing/azan_screen";
