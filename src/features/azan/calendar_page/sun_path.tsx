import styles from "./sun_path.module.css";

const middle = 150;
const ground = 84;
const reach = { x: 130, y: 70 };

/** The way of the sun from its rise to its setting. `passed` is the part of it that lies behind, from 0 to 1. */
export function SunPath({ passed }: { passed: number | undefined }) {
  const angle = Math.PI * (passed ?? 0);
  const sun = { x: middle + reach.x * Math.cos(angle), y: ground - reach.y * Math.sin(angle) };
  const start = `${middle + reach.x} ${ground}`;
  const radii = `${reach.x} ${reach.y}`;
  return (
    <svg className={styles.path} viewBox="0 0 300 100" aria-hidden="true">
      <path className={styles.ground} d={`M10 ${ground}h280`} />
      <path className={styles.way} d={`M${start}A${radii} 0 0 0 ${middle - reach.x} ${ground}`} />
      {passed !== undefined && (
        <>
          <path className={styles.passed} d={`M${start}A${radii} 0 0 0 ${sun.x} ${sun.y}`} />
          <circle className={styles.glow} cx={sun.x} cy={sun.y} r="13" />
          <circle className={styles.sun} cx={sun.x} cy={sun.y} r="7" />
        </>
      )}
    </svg>
  );
}
