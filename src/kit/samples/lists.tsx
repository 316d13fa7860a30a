import { type ReactNode, useState } from "react";
import { Chip } from "../../ui/controls/chip";
import { GradientButton } from "../../ui/controls/gradient_button";
import { StarButton } from "../../ui/controls/star_button";
import { showBottomSheet } from "../../ui/feedback/bottom_sheet";
import { EmptyView } from "../../ui/feedback/empty_view";
import { showDeleteDialog } from "../../ui/feedback/show_delete_dialog";
import { showAppDialog } from "../../ui/feedback/show_dialog";
import { TitledDialog } from "../../ui/feedback/titled_dialog";
import { CheckBox } from "../../ui/inputs/check_box";
import { FilledGrid } from "../../ui/lists/filled_grid";
import { FoldingGroup } from "../../ui/lists/folding_group";
import { ItemRow } from "../../ui/lists/item_row";
import { List } from "../../ui/lists/list";
import { LoadingRow } from "../../ui/lists/loading_row";
import { Masonry } from "../../ui/lists/masonry";
import { PagedItems } from "../../ui/lists/paged_items";
import { PagedList } from "../../ui/lists/paged_list";
import { Placeholder } from "../../ui/lists/placeholder";
import { Repeat } from "../../ui/lists/repeat";
import { ResultCountBar } from "../../ui/lists/result_count_bar";
import { ResultsHeader } from "../../ui/lists/results_header";
import { RetryRow } from "../../ui/lists/retry_row";
import { Row } from "../../ui/lists/row";
import { SelectionBar } from "../../ui/lists/selection_bar";
import { Skeleton } from "../../ui/lists/skeleton";
import { Strip } from "../../ui/lists/strip";
import { useSelection } from "../../ui/lists/use_selection";
import { ImageCard } from "../../ui/media/image_card";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import type { SampleGroup } from "../sample_group";
import { wait } from "../wait";

const Box = ({ height = 420, children }: { height?: number; children: ReactNode }) => (
  <div style={{ height }}>{children}</div>
);

const titles = [
  "دعای عهد",
  "زیارت آل یاسین، همراه با ترجمهٔ فارسی و شرح کوتاه",
  "دعای ندبه",
  "نماز امام زمان",
];
const numbers = (count: number, from = 0) => Array.from({ length: count }, (_, place) => from + place);

/** Three pages; the second fails once. */
function usePages(pageSize: number): PagedItems<number> {
  return useHolder(() => {
    let failed = false;
    return new PagedItems<number>(
      async (page) => {
        await wait(700);
        if (page === 2 && !failed) {
          failed = true;
          throw new Error("The second page fails once");
        }
        return { items: numbers(pageSize, (page - 1) * pageSize), next: page < 3 ? page + 1 : undefined };
      },
      1,
      (item) => item,
    );
  });
}

/** A list whose first page is empty, or never comes. */
function WithoutItems({ fails }: { fails: boolean }) {
  const pages = useHolder(
    () =>
      new PagedItems<number>(
        async () => (fails ? Promise.reject(new Error("No page")) : { items: [] }),
        1,
        (item) => item,
      ),
  );
  return (
    <Box height={300}>
      <PagedList
        pages={pages}
        renderItem={() => null}
        placeholder={<Placeholder shape="row" />}
        empty={<EmptyView message="چیزی نیست" />}
        header={<p>سربرگ</p>}
      />
    </Box>
  );
}

function PagedListSample() {
  return (
    <Box>
      <PagedList
        pages={usePages(10)}
        renderItem={(item) => <Row title={`${titles[item % 4]} ${item + 1}`} icon="book" />}
        placeholder={<Placeholder shape="countRow" />}
        gap={10}
        inset={15}
        label="دعاها"
        refreshable
      />
    </Box>
  );
}

function PagedGridSample() {
  return (
    <Box>
      <PagedList
        pages={usePages(7)}
        columns={3}
        columnGap={10}
        gap={20}
        inset={15}
        renderItem={(item) => <ImageCard src="/images/app_icon.svg" title={titles[item % 4]} />}
        placeholder={<Placeholder shape="imageCard" />}
      />
    </Box>
  );
}

function PagedMosaicSample() {
  return (
    <Box>
      <PagedList
        mosaic
        pages={usePages(9)}
        gap={5}
        inset={15}
        renderItem={(item) => <Skeleton ratio={[1, 0.75, 1.4][item % 3]} />}
        placeholder={<Skeleton ratio={1} />}
      />
    </Box>
  );
}

function ConversationSample() {
  const [[first, last], setRange] = useState([100, 130]);
  return (
    <>
      <Box height={300}>
        <List
          items={numbers(last - first, first)}
          itemKey={(item) => item}
          renderItem={(item) => <Row title={`${titles[item % 4]} ${item}`} />}
          gap={10}
          fromEnd
        />
      </Box>
      <GradientButton label="پیام تازه" onPress={() => setRange([first, last + 1])} />
      <GradientButton label="پیام‌های پیشین" onPress={() => setRange([first - 20, last])} />
    </>
  );
}

const longList = (startAt?: number) => (
  <List
    startAt={startAt}
    items={numbers(2000)}
    itemKey={(item) => item}
    renderItem={(item) => <Row title={`${titles[item % 4]} ${item + 1}`} background="var(--soft-fill)" />}
    gap={10}
    inset={15}
    header={<p>سربرگ</p>}
  />
);

/** There a list moves with what holds it. */
const ListInOverlays = () => (
  <>
    <GradientButton label="برگه" onPress={() => void showBottomSheet(() => longList(), { label: "فهرست" })} />
    <GradientButton
      label="برگه از میانه"
      onPress={() => void showBottomSheet(() => longList(999), { label: "فهرست" })}
    />
    <GradientButton
      label="پنجره"
      onPress={() =>
        void showAppDialog((dialog) => (
          <TitledDialog title="فهرست" actionLabel="تایید" onAction={() => dialog.close()}>
            {longList()}
          </TitledDialog>
        ))
      }
    />
  </>
);

/** Tiles of which half a one shows that there are more, and chips of which the chosen one is in view. */
function StripSample() {
  const [chosen, setChosen] = useState(7);
  return (
    <>
      <Strip gap={15} edge={0} fits={3} snaps label="برنامه‌ها">
        {numbers(8).map((item) => (
          <li key={item}>
            <ImageCard src="/images/app_icon.svg" title={titles[item % 4]} />
          </li>
        ))}
      </Strip>
      <Strip edge={0} selected={chosen} label="موضوع‌ها">
        {numbers(10).map((item) => (
          <li key={item}>
            <Chip selected={item === chosen} onPress={() => setChosen(item)}>
              {titles[item % 4]}
            </Chip>
          </li>
        ))}
      </Strip>
    </>
  );
}

/** A long press begins a selection; going back ends it. */
function SelectionSample() {
  const selection = useSelection<number>();
  const picked = useHolderState(selection);
  const [items, setItems] = useState(numbers(12));
  const askToDelete = (ids: readonly number[]) =>
    showDeleteDialog({
      title: "حذف دعاها",
      message: "آیا واقعا قصد حذف دارید؟",
      onConfirm: (dialog) => {
        setItems(items.filter((item) => !ids.includes(item)));
        selection.end();
        dialog.close();
      },
    });
  return (
    <Box height={500}>
      <List
        items={items}
        itemKey={(item) => item}
        renderItem={(item) => (
          <Row
            title={`${titles[item % 4]} ${item + 1}`}
            checked={picked?.includes(item)}
            trailing={picked && <CheckBox checked={picked.includes(item)} />}
            onPress={picked && (() => selection.toggle(item))}
            onLongPress={() => selection.toggle(item)}
          />
        )}
        gap={10}
      />
      <SelectionBar selection={selection} all={items} onAction={askToDelete} />
    </Box>
  );
}

function RowSample() {
  const [dark, setDark] = useState(true);
  return (
    <div style={{ display: "grid", gap: 10 }}>
      <Row title="دسترسی‌های برنامه" icon="settings_2" onPress={() => {}} />
      <Row
        title="حالت شب"
        icon="dark_mode"
        checked={dark}
        onPress={() => setDark(!dark)}
        trailing={<CheckBox checked={dark} />}
      />
      <Row title="شهر کربلا" note="عراق، کربلا" icon="location" onPress={() => {}} />
      <Row title="انتظار فرج در روایات" icon="folder" trailing="۱۲ واژه" padding="24px" radius={15} />
      <Row
        title="شهر"
        icon="folder"
        trailing="شهرستان رباط کریم، بخش مرکزی، استان تهران، جمهوری اسلامی ایران"
        arrow
      />
    </div>
  );
}

/** A group whose texts come after a while, and rows with a star. */
function FoldingGroupSample() {
  const [state, setState] = useState<"closed" | "loading" | "open">("closed");
  const [starred, setStarred] = useState<readonly number[]>([1]);
  const toggle = async () => {
    if (state === "closed") {
      setState("loading");
      await wait(700);
    }
    setState(state === "open" ? "closed" : "open");
  };
  return (
    <FoldingGroup
      title="دعاها"
      count="مورد ۴"
      open={state === "open"}
      status={state === "loading" ? state : undefined}
      onToggle={toggle}
    >
      {() =>
        titles.map((title, place) => (
          <ItemRow
            key={title}
            title={title}
            position={place + 1}
            detail="فراز ۱۲"
            onPress={() => {}}
            actions={
              <StarButton
                isMarked={starred.includes(place)}
                onToggle={() =>
                  setStarred(
                    starred.includes(place)
                      ? starred.filter((other) => other !== place)
                      : [...starred, place],
                  )
                }
              />
            }
          />
        ))
      }
    </FoldingGroup>
  );
}

export const samples: SampleGroup = {
  ResultCountBar: () => (
    <div style={{ display: "grid", gap: 10 }}>
      <ResultCountBar count={12} onFilter={() => wait(500)} />
      <ResultCountBar loading onFilter={() => wait(500)} />
      <ResultCountBar disabled onFilter={() => wait(500)} />
    </div>
  ),
  List: () => (
    <Box height={300}>
      <List
        items={numbers(10_000)}
        itemKey={(item) => item}
        renderItem={(item) => <Row title={`${titles[item % 4]} ${item + 1}`} />}
        gap={10}
        header={<p>سربرگ</p>}
      />
    </Box>
  ),
  ListInOverlays,
  Conversation: ConversationSample,
  PagedList: PagedListSample,
  PagedGrid: PagedGridSample,
  PagedMosaic: PagedMosaicSample,
  EmptyPagedList: () => <WithoutItems fails={false} />,
  FailedPagedList: () => <WithoutItems fails />,
  Strip: StripSample,
  Selection: SelectionSample,
  Row: RowSample,
  FoldingGroup: FoldingGroupSample,
  ResultsHeader: () => <ResultsHeader words="انتظار" count={12} />,
  LoadingRow: () => <LoadingRow />,
  RetryRow: () => <RetryRow onRetry={() => {}} />,
  FilledGrid: () => (
    <div style={{ display: "grid", gap: 20 }}>
      {[4, 5].map((count) => (
        <FilledGrid
          key={count}
          items={numbers(count)}
          itemKey={(item) => item}
          renderItem={() => <Skeleton height="100%" />}
        />
      ))}
    </div>
  ),
  Masonry: () => (
    <Masonry
      items={[1, 0.75, 1.75, 1.2, 1.2, 0.5, 0.5]}
      itemKey={(_, place) => place}
      ratio={(ratio) => ratio}
      renderItem={(ratio) => <Skeleton ratio={ratio} />}
    />
  ),
  Placeholders: () => (
    <div style={{ display: "grid", gap: 15 }}>
      <Placeholder shape="row" />
      <Placeholder shape="wordRow" />
      <Placeholder shape="countRow" />
      <Placeholder shape="searchResult" />
      <Placeholder shape="pictureResult" />
      <Placeholder shape="favorite" />
      <Placeholder shape="folder" />
      <Placeholder shape="path" />
      <Placeholder shape="progressBar" />
      <Placeholder shape="textBlock" />
      <Placeholder shape="textCard" />
      <Placeholder shape="post" />
      <Repeat count={3} columns={3} gap={10}>
        <Placeholder shape="imageCard" />
      </Repeat>
      <Repeat count={3} columns={3} gap={10}>
        <Placeholder shape="bookCard" />
      </Repeat>
      <Repeat count={3} columns={3} gap={10}>
        <Placeholder shape="iconCard" />
      </Repeat>
      <Repeat count={4} gap={10} stripHeight={230}>
        <Skeleton width={150} height={230} />
      </Repeat>
    </div>
  ),
};
