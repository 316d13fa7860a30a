import { Slider } from "../inputs/slider";
import { SliderHead } from "../inputs/slider_head";
import { autoScrollSpeedWord, fastestScroll } from "./auto_scroll_speed";

interface AutoScrollSpeedFieldProps {
  label: string;
  speed: number;
  onChange: (speed: number) => void;
  word?: string;
}

export const AutoScrollSpeedField = ({
  label,
  speed,
  onChange,
  word = autoScrollSpeedWord(speed),
}: AutoScrollSpeedFieldProps) => (
  <div>
    <SliderHead label={label} icon="clock" value={word} />
    <Slider label={label} value={speed} max={fastestScroll} valueText={word} onChange={onChange} />
  </div>
);
