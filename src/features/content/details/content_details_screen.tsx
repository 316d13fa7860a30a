import { useEffect } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Menu } from "../../../ui/controls/menu";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useStoredFont } from "../../../ui/font_settings/use_stored_font";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { type ItemRef, readViewCount, sendAddView, useMark } from "../../reactions";
import { ContentBlocks } from "../blocks/content_blocks";
import type { ContentDetails } from "../records/content_details";
import styles from "./content_details_screen.module.css";
import { ContentFacts } from "./content_facts";
import { ContentTools } from "./content_tools";
import { loadContentDetails } from "./load_content_details";
import { WordCard } from "./word_card";

export interface ContentDetailsArguments {
  readonly id: number;
  /** Set for a word of the dictionary: `id` is its own then, and no content's. */
  readonly word?: string;
}

/** One content with all that it holds, or a word of the dictionary, drawn in the same way. */
export function ContentDetailsScreen({ args }: { args: ContentDetailsArguments }) {
  const { id, word } = args;
  const item: ItemRef = { kind: word === undefined ? "content" : "dic", id };
  const holder = useHolder(() => new RequestHolder((signal) => loadContentDetails(item, signal)));
  const views = useHolder(() => new RequestHolder((signal) => readViewCount(item, signal)));
  const state = useHolderState(holder);
  const viewState = useHolderState(views);
  const details = state.status === "success" ? state.data : undefined;
  const like = useMark("like", item, { record: details });
  const bookmark = useMark("bookmark", item, { contentKindId: details?.kind?.id, record: details });
  const [font, chooseFont] = useStoredFont("content");
  // biome-ignore lint/correctness/useExhaustiveDependencies: at another try for the content, the views come too
  useEffect(() => {
    if (["initial", "error"].includes(views.state.status)) void views.load();
  }, [views, details]);
  useEffect(() => {
    if (details)
      sendAddView(word === undefined ? { content_id: id, contentType_id: details.kind?.id } : { dic_id: id });
  }, [details, id, word]);

  return (
    <Screen
      actions={<PageMenu details={details} item={item} />}
      footer={
        details &&
        details.blocks.length > 0 && (
          <ContentTools {...{ item, details, like, bookmark }} onChooseFont={chooseFont} />
        )
      }
    >
      <LoadedView holder={holder} placeholder={<PagePlaceholder />}>
        {(loaded) =>
          loaded.blocks.length === 0 ? (
            <EmptyView message={text("no_content")} />
          ) : (
            <article className={styles.page}>
              {word !== undefined && <WordCard word={word} isTitle={loaded.title === word} />}
              {loaded.title !== word && (
                <h1 className={styles.title} style={{ fontFamily: font.fontFamily }}>
                  {markLatin(loaded.title)}
                </h1>
              )}
              <ContentFacts
                categories={loaded.categories}
                views={viewState.status === "success" ? viewState.data : undefined}
              />
              <ContentBlocks
                details={loaded}
                font={font}
                page={{ screen: "content_details", values: { ...args } }}
              />
            </article>
          )
        }
      </LoadedView>
    </Screen>
  );
}

function PageMenu({ details, item: { kind, id } }: { details: ContentDetails | undefined; item: ItemRef }) {
  const share = () =>
    shareTextAndFiles({
      title: text("share_content"),
      body: details?.title,
      // The web site has no page for a single word.
      link: kind === "content" ? buildAppShareLink(`content/${id}`) : undefined,
    });
  const disabled = !details;
  return (
    <Menu
      entries={[
        { label: text("send_to_friends"), icon: "share_3", disabled, onSelect: share },
        {
          label: text("copy_text"),
          icon: "copy_2",
          disabled,
          onSelect: () => showToastMessage(text("to_copy_text")),
        },
      ]}
    />
  );
}

const PagePlaceholder = () => (
  <div className={styles.placeholder} role="status" aria-label={text("loading")}>
    <Skeleton lines={1} width="70%" fontSize={18} />
    <Skeleton lines={1} width={90} />
    <Skeleton ratio={1.6} />
    <Skeleton lines={5} />
  </div>
);
