export { azanCallTitle } from "./alarms/azan_alarm";
export { azanClock } from "./alarms/azan_clock";
export { showAzanPlayChoiceDialog } from "./calendar_page/azan_play_choice_dialog";
export { offerAzanActivation } from "./calendar_page/azan_prompts";
export { PrayerTimesPanel } from "./calendar_page/prayer_times_panel";
export { AzanScreen } from "./ringing/azan_screen";
export { isAzanEnabled } from "./settings/azan_settings";
