import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { loadOwnIdea, sentIdeas } from "../data/own_idea_repository";
import { IdeaPage } from "../details/idea_page";
import styles from "./my_idea_details_screen.module.css";

/** One of the user's ideas, with what was said to it. It closes when he has changed it. */
export function MyIdeaDetailsScreen({ args: { id } }: { args: { id: number } }) {
  const route = useRoute();
  const holder = useHolder(() => new RequestHolder((signal) => loadOwnIdea(id, signal)));
  const state = useHolderState(holder);
  const idea = state.status === "success" ? state.data : undefined;
  // The user may have left the form before his change was saved.
  useEffect(
    () =>
      sentIdeas.subscribe(() => {
        const { edited } = sentIdeas.value;
        if (edited?.id === id) holder.change(() => edited);
      }),
    [holder, id],
  );
  const edit = async () => {
    if (await pushScreenRoute("EditIdeaScreen", idea!)) route.close();
  };
  return (
    <IdeaPage
      id={id}
      holder={holder}
      isOwn
      entries={(share) => [
        { label: text("edit"), icon: "edit_square", disabled: !idea, onSelect: edit },
        share,
      ]}
    >
      {idea?.remark && (
        <section className={styles.remark}>
          <Text as="h2" size={14} weight={700} color="title">
            {text("operator_description")}
          </Text>
          <Text>{idea.remark}</Text>
        </section>
      )}
    </IdeaPage>
  );
}
