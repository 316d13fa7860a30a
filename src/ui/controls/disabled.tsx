import type { ReactNode } from "react";
import styles from "./disabled.module.css";

/** Greys out a part of a form, which then takes neither taps nor keys. */
export function Disabled({ when, children }: { when: boolean; children: ReactNode }) {
  return (
    <div className={when ? styles.disabled : undefined} inert={when}>
      {children}
    </div>
  );
}
