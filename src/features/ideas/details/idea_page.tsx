import type { ReactNode } from "react";
import type { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { markLatin } from "../../../ui/controls/mark_latin";
import type { MenuEntry } from "../../../ui/controls/menu";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { fontStyle } from "../../../ui/font_settings/font_style";
import { useStoredFont } from "../../../ui/font_settings/use_stored_font";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import { IdeaBanner, OwnIdeaBanner } from "../idea_banner";
import type { Idea } from "../records/idea";
import { IdeaFile, IdeaMedia } from "./idea_attachment";
import { IdeaHead } from "./idea_head";
import styles from "./idea_page.module.css";
import { IdeaTools } from "./idea_tools";

interface IdeaPageProps {
  id: number;
  holder: RequestHolder<Idea>;
  /** Whether the user has sent it: the page then says what became of it. */
  isOwn?: boolean;
  /** What the menu offers besides the way home; it gets the entry that shares the idea. */
  entries: (share: MenuEntry) => readonly MenuEntry[];
  /** Lies over the page above its tools. */
  walk?: ReactNode;
  /** Stands under the idea. */
  children?: ReactNode;
}

/** The page of one idea: whose it is, its attachment, its text, and what can be done with it. */
export function IdeaPage({ id, holder, isOwn = false, entries, walk, children }: IdeaPageProps) {
  const state = useHolderState(holder);
  const idea = state.status === "success" ? state.data : undefined;
  const [font, chooseFont] = useStoredFont("idea", { fontSize: 14, fontWeight: 400 });
  const share = () =>
    shareTextAndFiles({
      title: text("share_idea"),
      body: idea?.title,
      link: buildAppShareLink(`idea/${id}`),
    });
  return (
    <Screen
      actions={
        <HomeMenu
          entries={entries({ label: text("share"), icon: "share", disabled: !idea, onSelect: share })}
        />
      }
      footer={
        <footer className={styles.footer}>
          {walk && <div className={styles.walk}>{walk}</div>}
          {idea && <IdeaTools idea={idea} onChooseFont={chooseFont} />}
        </footer>
      }
    >
      <div className={styles.page}>
        {isOwn ? <OwnIdeaBanner /> : <IdeaBanner />}
        <LoadedView holder={holder} placeholder={<PagePlaceholder />}>
          {(loaded) => (
            <>
              <IdeaHead idea={loaded} showsStatus={isOwn} />
              <IdeaMedia idea={loaded} page={isOwn ? "MyIdeaDetailsScreen" : "IdeaDetailsScreen"} />
              <p className={styles.text} style={fontStyle(font)}>
                {markLatin(loaded.description ?? (isOwn ? null : text("no_translate")))}
              </p>
              <IdeaFile idea={loaded} />
            </>
          )}
        </LoadedView>
        {children}
      </div>
    </Screen>
  );
}

const PagePlaceholder = () => (
  <div className={styles.placeholder} role="status" aria-label={text("loading")}>
    <Placeholder shape="textCard" />
    <Skeleton lines={8} />
  </div>
);
