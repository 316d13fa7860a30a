// The counter's parts for other counters.
export { CountBubble } from "./counter/count_bubble";
export { CountedText } from "./counter/counted_text";
export { CounterCircle, type CounterCircleHandle } from "./counter/counter_circle";
export { CounterFrame, useCounterView } from "./counter/counter_frame";
export { CounterOptionButton } from "./counter/counter_option_button";
export { CounterPanel } from "./counter/counter_panel";
export { CounterSettings } from "./counter/counter_settings";
export { SettingOptions } from "./counter/setting_options";
export { showCountingEndDialog } from "./counter/show_dhikr_end_dialog";
