import { parseUrl } from "../../../platform/links/parse_url";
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
  // In one colour, a photo would be a mere square: it keeps its own colours, on white as on the main page.
  const isDrawn = parseUrl(icon ?? "")?.pathname.endsWith(".svg");
  return (
    <div className={styles.banner}>
      <Banner
        colors={["#10ded0", "#29d8a9"]}
        tint="#1ae1af"
        iconBox={isDrawn ? "#3ec4c5" : "white"}
        title={title}
        iconElement={
          icon && (
            <Picture
              src={icon}
              width={20}
              height={20}
              fit="contain"
              tint={isDrawn ? "currentColor" : undefined}
              placeholder={null}
              failure={null}
            />
          )
        }
      />
    </div>
  );
}
