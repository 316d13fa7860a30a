import { useEffect, useState } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { LabelButton } from "../../../ui/controls/label_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { fontStyle } from "../../../ui/font_settings/font_style";
import { useStoredFont } from "../../../ui/font_settings/use_stored_font";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { sendAddView, showReportDialog } from "../../content/index";
import { findNeighbour, loadIdea } from "../data/idea_repository";
import { IdeaBanner } from "../idea_banner";
import { IdeaAttachment } from "./idea_attachment";
import styles from "./idea_details_screen.module.css";
import { IdeaHead } from "./idea_head";
import { IdeaTools } from "./idea_tools";

export interface IdeaDetailsArguments {
  readonly id: number;
  /** Offers the ideas that were published before and after this one. */
  readonly walks?: boolean;
}

/** One idea that everybody can read, and the way to its neighbours. */
export function IdeaDetailsScreen({ args }: { args: IdeaDetailsArguments }) {
  const [id, setId] = useState(args.id);
  const walk = async (side: "next" | "previous") => {
    const found = await findNeighbour(id, side);
    if (found === undefined) showToastMessage(text(side === "next" ? "no_next_idea" : "no_previous_idea"));
    else setId(found);
  };
  return <IdeaPage key={id} id={id} onWalk={args.walks ? walk : undefined} />;
}

interface IdeaPageProps {
  id: number;
  onWalk?: (side: "next" | "previous") => Promise<void>;
}

function IdeaPage({ id, onWalk }: IdeaPageProps) {
  const holder = useHolder(() => new RequestHolder((signal) => loadIdea(id, signal)));
  const state = useHolderState(holder);
  const idea = state.status === "success" ? state.data : undefined;
  const [font, changeFont] = useStoredFont("idea", { fontSize: 14, fontWeight: 400 });
  const isLoaded = idea !== undefined;
  useEffect(() => {
    if (isLoaded) sendAddView({ idea_id: id });
  }, [isLoaded, id]);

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
          entries={[
            { label: text("share"), icon: "share", disabled: !idea, onSelect: share },
            {
              label: text("report_violation"),
              icon: "report_content",
              onSelect: () => showReportDialog(`idea ${id}`),
            },
          ]}
        />
      }
      footer={idea && <IdeaTools idea={idea} font={font} onChangeFont={changeFont} />}
    >
      <div className={styles.page}>
        <IdeaBanner />
        <LoadedView holder={holder} placeholder={<PagePlaceholder />}>
          {(loaded) => (
            <>
              <IdeaHead idea={loaded} />
              <IdeaAttachment idea={loaded} />
              <p className={styles.text} style={fontStyle(font)}>
                {loaded.description ?? text("no_translate")}
              </p>
            </>
          )}
        </LoadedView>
        {onWalk && (
          <div className={styles.walk}>
            <LabelButton
              background="var(--card-surface)"
              padding="13px 24px"
              label={text("previous")}
              onPress={() => onWalk("previous")}
            />
            <LabelButton
              background="var(--card-surface)"
              padding="13px 24px"
              label={text("next")}
              onPress={() => onWalk("next")}
            />
          </div>
        )}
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
