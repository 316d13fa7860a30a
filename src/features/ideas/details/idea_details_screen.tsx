import { useEffect, useState } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { waitVisibly } from "../../../ui/feedback/wait_visibly";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { sendAddView, showReportDialog } from "../../reactions";
import { findNeighbour, loadIdea } from "../data/idea_repository";
import { IdeaPage } from "./idea_page";

export interface IdeaDetailsArguments {
  readonly id: number;
  /** Offers the ideas that were published before and after this one. */
  readonly walks?: boolean;
}

/** One idea that everybody can read, and the way to its neighbours. */
export function IdeaDetailsScreen({ args }: { args: IdeaDetailsArguments }) {
  const [id, setId] = useState(args.id);
  const walk = async (side: "next" | "previous") => {
    const found = await waitVisibly(findNeighbour(id, side)).catch(toastFailure);
    if (!found) return;
    if (found.answer !== undefined) setId(found.answer);
    else showToastMessage(text(side === "next" ? "no_next_idea" : "no_previous_idea"));
  };
  return <PublishedIdea key={id} id={id} onWalk={args.walks ? walk : undefined} />;
}

interface PublishedIdeaProps {
  id: number;
  onWalk?: (side: "next" | "previous") => Promise<void>;
}

function PublishedIdea({ id, onWalk }: PublishedIdeaProps) {
  const holder = useHolder(() => new RequestHolder((signal) => loadIdea(id, signal)));
  const isLoaded = useHolderState(holder).status === "success";
  useEffect(() => {
    if (isLoaded) sendAddView({ idea_id: id });
  }, [isLoaded, id]);
  return (
    <IdeaPage
      id={id}
      holder={holder}
      entries={(share) => [
        share,
        {
          label: text("report_violation"),
          icon: "report_content",
          onSelect: () => showReportDialog(`idea ${id}`),
        },
      ]}
      walk={
        onWalk &&
        (["previous", "next"] as const).map((side) => (
          <LabelButton
            key={side}
            radius={0}
            padding="10px 20px"
            label={text(side)}
            onPress={() => onWalk(side)}
          />
        ))
      }
    />
  );
}
