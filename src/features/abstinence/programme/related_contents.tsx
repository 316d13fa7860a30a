import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Strip } from "../../../ui/lists/strip";
import { ImageCard } from "../../../ui/media/image_card";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import styles from "./programme_screen.module.css";
import { readRelatedContents } from "./read_related_contents";

const cardWidth = 150;

/** Contents that bear one of a programme's tags. Without any, there is nothing to see. */
export function RelatedContents({ tagNames }: { tagNames: readonly string[] }) {
  const contents = useHolder(() => new RequestHolder((signal) => readRelatedContents(tagNames, signal)));
  const state = useHolderState(contents);
  useEffect(() => void contents.load(), [contents]);
  if (state.status === "error" || (state.status === "success" && state.data.length === 0)) return null;
  return (
    <section className={styles.related}>
      <Text as="h2" size={14} weight={700} color="title">
        {text("related_content_for_this_program")}
      </Text>
      <div className={styles.strip}>
        <Strip itemWidth={cardWidth}>
          {state.status === "success"
            ? state.data.map(({ id, title, image, kind }) => (
                <li key={id}>
                  <ImageCard
                    src={image}
                    title={title}
                    badge={kind}
                    onPress={() => pushScreenRoute("content_details", { id })}
                  />
                </li>
              ))
            : [0, 1, 2, 3].map((place) => (
                <li key={place}>
                  <Placeholder shape="imageCard" />
                </li>
              ))}
        </Strip>
      </div>
    </section>
  );
}
