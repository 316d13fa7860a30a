import { text } from "../../../l10n/texts";
import { toastRequestFailure } from "../../../ui/feedback/show_request_failure";
import { FoldingGroup } from "../../../ui/lists/folding_group";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { PrayerKind } from "../records/prayer_kind";
import { usePrayerTitlesSize } from "../settings/titles_size";
import type { PrayerFolder } from "./prayer_folder";
import { PrayerRow } from "./prayer_row";

/** A part of a book that opens in its list. */
export function FolderRow({ folder, kind }: { folder: PrayerFolder; kind: PrayerKind }) {
  const { isOpen, texts } = useHolderState(folder);
  const { title, count } = folder.part;
  const toggle = async () => {
    await folder.toggle();
    const { texts } = folder.state;
    if (texts.status === "error") toastRequestFailure(texts);
  };
  return (
    <FoldingGroup
      title={title}
      titleSize={usePrayerTitlesSize()}
      count={count === undefined ? undefined : `${text("item")} ${count}`}
      open={isOpen}
      onToggle={toggle}
      status={texts.status === "loading" || texts.status === "error" ? texts.status : undefined}
    >
      {() =>
        texts.status === "success" &&
        texts.data.map((item) => <PrayerRow key={item.id} kind={kind} item={item} />)
      }
    </FoldingGroup>
  );
}
