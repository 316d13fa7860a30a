import styles from "./chevron.module.css";
import { Icon } from "./icon";

interface ChevronProps {
  /** Turns it over, as what it stands for opens. */
  open?: boolean;
  direction?: "up" | "down" | "start" | "end";
  size?: number;
  color?: string;
}

const names = { up: "arrow_up", down: "arrow_down", start: "arrow_right", end: "arrow_left" } as const;

/** The arrow of what opens or leads on. Start and end follow the direction of reading. */
export function Chevron({ open, direction = "down", size = 24, color = "var(--icon-grey)" }: ChevronProps) {
  return (
    <span className={styles.chevron} data-open={open || undefined} data-direction={direction}>
      <Icon name={names[direction]} size={size} color={color} />
    </span>
  );
}
