// The counter's parts for other counters.
export { CounterCircle, type CounterCircleHandle } from "./counter/counter_circle";
export { CounterOptionButton } from "./counter/counter_option_button";
export { CounterSettings } from "./counter/counter_settings";
export { countingTaps } from "./counter/counting_taps";
