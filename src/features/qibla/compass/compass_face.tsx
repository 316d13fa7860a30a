import { currentLanguage } from "../../../l10n/language";
import styles from "./compass_face.module.css";

const marks = Array.from({ length: 72 }, (_, place) => place * 5);

/** Clockwise from north. */
const names = () => (currentLanguage().code === "en" ? ["N", "E", "S", "W"] : ["شمال", "شرق", "جنوب", "غرب"]);

/** A compass whose north is up, with the arrow to the Kaaba, in degrees clockwise from there. */
export function CompassFace({ direction }: { direction?: number }) {
  return (
    <svg className={styles.face} viewBox="-155 -155 310 310" aria-hidden="true">
      <circle className={styles.disc} r={150} />
      {marks.map((angle) => (
        <line
          key={angle}
          className={angle % 90 === 0 ? styles.quarter : styles.mark}
          y1={-144}
          y2={angle % 30 === 0 ? -130 : -137}
          transform={`rotate(${angle})`}
        />
      ))}
      {names().map((name, place) => (
        <text
          key={name}
          className={place === 0 ? styles.north : styles.name}
          transform={`rotate(${place * 90})`}
          y={-108}
        >
          {name}
        </text>
      ))}
      {direction !== undefined && (
        <g className={styles.arrow} style={{ rotate: `${direction}deg` }}>
          <path className={styles.needle} d="M0 -96 11 -14 Q0 -2 -11 -14Z" />
          <rect className={styles.kaaba} x={-14} y={-150} width={28} height={28} rx={3} />
          <path className={styles.band} d="M-14 -141H14" />
        </g>
      )}
      <circle className={styles.centre} r={5} />
    </svg>
  );
}
