/*
 * Shows a sorted list that loads in pages and can be synced, and a topic list that loads once.
 * Letters are computed from ids, with `letterSync.count` as the newest id; the sync button raises
 * it and then changes the notifier given to `SyncedList`. One `SortedItems` holder serves both the
 * screen and the list inside it.
 */
import { Notifier } from "../../core/state/notifier";
import { RequestHolder } from "../../core/state/request_holder";
import { GradientButton } from "../../ui/controls/gradient_button";
import { showToastMessage } from "../../ui/feedback/toast";
import { Row } from "../../ui/lists/row";
import { SortedItems } from "../../ui/lists/sorted_items";
import { SortedListScreen } from "../../ui/lists/sorted_list_screen";
import { SyncedList } from "../../ui/lists/synced_list";
import { TopicList } from "../../ui/lists/topic_list";
import { useHolder } from "../../ui/screen/use_holder";
import type { SampleGroup } from "../sample_group";
import { wait } from "../wait";

interface Letter {
  readonly id: number;
  readonly title: string;
}

/** What a sync brings: one more letter each time. */
const letterSync = { changes: new Notifier(0), count: 25 };
/**
 * The keys are the sort names that the loader receives. The words only go into the titles, so a
 * change of order can be seen although the ids stay the same.
 */
const orders = { newest: "تازه", chosen: "برگزیده", mostViewed: "پربازدید" };

/** Ten letters after one of them, the newest first. */
const readLetters = (name: string, after: number): Letter[] =>
  Array.from({ length: 10 }, (_, place) => (after || letterSync.count + 1) - 1 - place)
    .filter((id) => id > 0)
    .map((id) => ({ id, title: `نامه ${name} ${id}` }));

function SortedListSample() {
  const letters = useHolder(
    () =>
      new SortedItems<Letter>(async (sort, after) => {
        await wait(300);
        // An `after` of 0 stands for the first page. With 25 letters that gives 25 to 16, then
        // after 16 come 15 to 6, and after 6 only 5 to 1, as ids below 1 are dropped. After 1 the
        // result is empty.
        return readLetters(orders[sort], after);
      }),
  );
  const sync = () => {
    // Raised before the notifier, so whatever reads because of the change already finds the new
    // letter: the first page then starts at 26.
    letterSync.count += 1;
    letterSync.changes.value += 1;
  };
  return (
    <>
      <div style={{ position: "relative", height: 560 }}>
        <SortedListScreen
          title="نامه‌ها"
          list={letters}
          onTopics={() => showToastMessage("موضوع‌ها")}
          search={{ label: "جستجو", onPress: () => showToastMessage("جستجو") }}
          create={{ label: "نامه تازه", onPress: () => showToastMessage("نامه تازه") }}
        >
          <SyncedList
            list={letters}
            changes={letterSync.changes}
            label="نامه‌ها"
            renderItem={({ title }) => <Row title={title} icon="message" />}
          />
        </SortedListScreen>
      </div>
      <GradientButton label="همگام‌سازی" onPress={sync} />
    </>
  );
}

function TopicListSample() {
  const topics = useHolder(
    () =>
      new RequestHolder(async () => {
        // The delay keeps the loading state in view for a moment.
        await wait(700);
        return ["تقویم", "نجوم", "خوشنویسی"].map((name, place) => ({ id: place + 1, name }));
      }),
  );
  return (
    <div style={{ height: 260 }}>
      <TopicList topics={topics} label="موضوع‌ها" onOpen={({ name }) => showToastMessage(name)} />
    </div>
  );
}

export const samples: SampleGroup = {
  SortedList: SortedListSample,
  TopicList: TopicListSample,
};
