import { text } from "../../../l10n/first_texts";
import { SectionHeader } from "../../../ui/controls/section_header";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { Strip } from "../../../ui/lists/strip";
import { Picture } from "../../../ui/media/picture";
import { openTarget } from "../../../ui/screen/open_target";
import type { ContentSummary } from "../../content/start";
import type { ContentsSection } from "../records/home_section";
import styles from "./rows.module.css";

export function ContentRow({ section, shown }: { section: ContentsSection; shown: number }) {
  const { name, icon, items } = section;
  return (
    <section className={styles.section}>
      <SectionHeader title={name} iconUrl={icon} padding="0 22px 10px" />
      <Strip gap={15} room={10} itemWidth="max(260px, 70%)">
        {items.slice(0, shown).map((content) => (
          <li key={content.id} className={styles.content}>
            <ContentCard content={content} />
          </li>
        ))}
      </Strip>
    </section>
  );
}

function ContentCard({ content: { id, title, image } }: { content: ContentSummary }) {
  return (
    <TapCard
      label={title}
      padding="20px"
      onPress={() => openTarget({ screen: "content_details", values: { id } })}
    >
      <div className={styles.contentBody}>
        <div className={styles.contentTexts}>
          <Text as="h3" size={14} weight={900} color="title" lines={2}>
            {title}
          </Text>
          <Text size={10} color="var(--accent-text)">
            {text("more_detail")}
          </Text>
        </div>
        {image && <Picture src={image} width={80} height={80} radius={20} />}
      </div>
    </TapCard>
  );
}
