import type { ReactNode } from "react";
import { usePictureLoad } from "../media/use_picture_load";
import { markLatin } from "./mark_latin";
import styles from "./section_header.module.css";

interface SectionHeaderProps {
  title?: string;
  /** The address of a picture. */
  iconUrl?: string;
  trailing?: ReactNode;
  /** As in CSS. */
  padding?: string;
}

/** The heading of a part of the main page. */
export function SectionHeader({ title, iconUrl, trailing, padding }: SectionHeaderProps) {
  if (!title && !iconUrl && !trailing) return null;
  return (
    <div className={styles.header} style={{ padding }}>
      {iconUrl && <SectionIcon key={iconUrl} src={iconUrl} />}
      {title && <h2 className={styles.title}>{markLatin(title)}</h2>}
      <div className={styles.trailing}>{trailing}</div>
    </div>
  );
}

/** One that cannot be had leaves its place to the title. */
function SectionIcon({ src }: { src: string }) {
  const { status, onLoad, onError } = usePictureLoad();
  if (status === "failed") return null;
  const className = status === "loaded" ? undefined : styles.waiting;
  return (
    <img className={className} src={src} alt="" width={28} height={28} onLoad={onLoad} onError={onError} />
  );
}
