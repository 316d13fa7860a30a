import { Banner } from "../../../ui/controls/banner";
import { Picture } from "../../../ui/media/picture";
import styles from "./section_banner.module.css";

/** A part of the contents that the main page leads to. */
export interface ContentSection {
  /** As the service counts them. */
  readonly type: number;
  readonly title: string;
  /** The address of a picture. */
  readonly icon?: string;
}

interface SectionBannerProps {
  title: string;
  icon?: string;
}

/** Tells at the head of a page which contents are shown. */
export function SectionBanner({ title, icon }: SectionBannerProps) {
  return (
    <div className={styles.banner}>
      <Banner
        colors={["#10ded0", "#29d8a9"]}
        tint="#1ae1af"
        iconBox="#3ec4c5"
        title={title}
        iconElement={
          icon && (
            <Picture
              src={icon}
              width={20}
              height={20}
              fit="contain"
              tint="currentColor"
              placeholder={null}
              failure={null}
            />
          )
        }
      />
    </div>
  );
}
