import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { ListPage } from "../../../ui/lists/list_page";
import { PagedItems } from "../../../ui/lists/paged_items";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { listOwnIdeas, sentIdeas } from "../data/own_idea_repository";
import { OwnIdeaBanner } from "../idea_banner";
import type { OwnIdea } from "../records/own_idea";
import { MyIdeaCard } from "./my_idea_card";

/** What the user has sent, and what became of it. */
export function MyIdeasScreen() {
  const ideas = useHolder(
    () =>
      new PagedItems<OwnIdea>(
        async (after, signal) => {
          const items = await listOwnIdeas(after, signal);
          return { items, next: items.at(-1)?.id };
        },
        0,
        ({ id }) => id,
      ),
  );
  useEffect(
    () =>
      sentIdeas.subscribe(() => {
        const { edited } = sentIdeas.value;
        if (!edited) return void ideas.load();
        ideas.change((shown) => shown.map((idea) => (idea.id === edited.id ? edited : idea)));
      }),
    [ideas],
  );
  const add = () => runIfLoggedIn(() => pushScreenRoute("SubmitIdeaScreen"));
  return (
    <Screen footer={<CreateButton label={text("submit_idea")} onPress={add} />}>
      <ListPage head={<OwnIdeaBanner />}>
        <PagedList
          pages={ideas}
          label={text("my_ideas")}
          gap={10}
          inset={22}
          rowHeight={220}
          placeholder={<Placeholder shape="textCard" />}
          empty={<EmptyView message={text("no_sent_idea")} />}
          renderItem={(idea) => <MyIdeaCard idea={idea} />}
        />
      </ListPage>
    </Screen>
  );
}
