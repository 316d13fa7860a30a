import { useEffect, useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import { SortedListScreen } from "../../../ui/lists/sorted_list_screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { openAskScreen } from "../ask/open_ask_screen";
import { doubtSync } from "../data/doubt_sync";
import { DoubtList } from "./doubt_list";
import { DoubtListView } from "./doubt_list_view";

/** What users have asked, by the kind of the answer. Each tab keeps its own sort order. */
export function DoubtListScreen() {
  const all = useHolder(() => new DoubtList());
  const voice = useHolder(() => new DoubtList({ answers: "voice" }));
  const texts = useHolder(() => new DoubtList({ answers: "text" }));
  const [tab, setTab] = useState(0);
  const list = [all, voice, texts][tab]!;
  // A list without questions says itself why there are none.
  useEffect(() => void doubtSync.run().catch(() => {}), []);

  const tabs = [
    { list: all, title: text("all_doubts") },
    { list: voice, title: text("audio_answers") },
    { list: texts, title: text("text_answers") },
  ];
  return (
    <SortedListScreen
      name={text("doubts")}
      list={list}
      onTopics={() => pushScreenRoute("DoubtTopicsScreen")}
      search={{ label: text("doubt_search"), onPress: () => pushScreenRoute("DoubtSearchScreen") }}
      create={{ label: text("create_doubts"), onPress: openAskScreen }}
    >
      <Tabs
        inset={22}
        label={text("doubts")}
        selected={tab}
        onSelect={setTab}
        tabs={tabs.map(({ list: shown, title }) => ({
          title,
          content: <DoubtListView list={shown} label={title} />,
        }))}
      />
    </SortedListScreen>
  );
}
