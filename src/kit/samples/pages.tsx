/*
 * Shows paged content with long lists inside, both in a pager steered from outside and in tabs.
 * `PagerSample` holds the selected page, the lock and a log of settled pages; the pager and the
 * buttons below it write the same selection, so either can move the other.
 */
import { useState } from "react";
import { LabelButton } from "../../ui/controls/label_button";
import { CheckBox } from "../../ui/inputs/check_box";
import { Tabs } from "../../ui/inputs/tabs";
import { List } from "../../ui/lists/list";
import { Pager } from "../../ui/lists/pager";
import { Row } from "../../ui/lists/row";
import type { SampleGroup } from "../sample_group";

/**
 * Counts from 1 to 60, so a row's value can be its key and its visible number.
 */
const rows = Array.from({ length: 60 }, (_, row) => row + 1);
/**
 * The remainder by 4 varies the title length: row 4 adds no extra words, row 7 adds three.
 */
const Rows = ({ title }: { title: string }) => (
  <List
    label={title}
    items={rows}
    itemKey={(row) => row}
    renderItem={(row) => <Row title={`${title} ${"، ادامهٔ عنوان".repeat(row % 4)} ${row}`} icon="book" />}
    gap={10}
    inset={15}
  />
);

function PagerSample({ count }: { count?: number }) {
  const [selected, setSelected] = useState(0);
  // The log grows through an updater function, so two settles before the next render are both
  // kept.
  const [settled, setSettled] = useState<readonly number[]>([]);
  const [locked, setLocked] = useState(false);
  return (
    <div style={{ display: "grid", gap: 10 }}>
      <div style={{ height: 350 }}>
        <Pager
          count={count}
          selected={selected}
          onSelect={setSelected}
          onSettle={(page) => setSettled((before) => [...before, page])}
          renderPage={(page) => <Rows title={`صفحه ${page}`} />}
          locked={locked}
        />
      </div>
      <div style={{ display: "flex", justifyContent: "center", gap: 15 }}>
        <LabelButton label="قبلی" onPress={() => setSelected(selected - 1)} />
        <output dir="ltr">{selected}</output>
        <LabelButton label="بعدی" onPress={() => setSelected(selected + 1)} />
        <LabelButton label="صفحهٔ ۳۰۰" onPress={() => setSelected(300)} />
        <CheckBox label="قفل" checked={locked} onChange={setLocked} />
      </div>
      <p dir="ltr">{settled.join(" ")}</p>
    </div>
  );
}

export const samples: SampleGroup = {
  Pager: () => <PagerSample count={604} />,
  // Without a count the pager gets `undefined`, which is how this sample differs from the 604
  // pages above.
  EndlessPager: () => <PagerSample />,
  TabPages: () => (
    <div style={{ height: 400 }}>
      <Tabs
        look="strip"
        tabs={["همه", "ویدئو", "صوت", "کتاب"].map((title) => ({ title, content: <Rows title={title} /> }))}
      />
    </div>
  ),
};
