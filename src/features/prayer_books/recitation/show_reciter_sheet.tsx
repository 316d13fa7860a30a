import { text } from "../../../l10n/texts";
import { showBottomSheet } from "../../../ui/feedback/bottom_sheet";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ErrorView } from "../../../ui/feedback/error_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Repeat } from "../../../ui/lists/repeat";
import { Skeleton } from "../../../ui/lists/skeleton";
import { RecitationChoiceRow } from "../../../ui/reader/recitation_choice_row";
import { RecitationGroup } from "../../../ui/reader/recitation_group";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import { showDownloadSheet } from "../../files";
import type { PrayerRecitation } from "../records/prayer_recitation";
import type { PrayerRecitationHolder } from "./prayer_recitation_holder";

/** Lets the user choose who recites a prayer, and download it. */
export function showReciterSheet(recitations: PrayerRecitationHolder): void {
  const { state } = recitations.list;
  if (state.status === "success" && state.data.length === 0) showToastMessage(text("no_supplication"));
  else showBottomSheet(() => <ReciterSheet recitations={recitations} />, { label: text("select_reciter") });
}

function ReciterSheet({ recitations }: { recitations: PrayerRecitationHolder }) {
  const sheet = useRoute();
  const state = useHolderState(recitations.list);
  const { chosen, item } = useHolderState(recitations);
  if (state.status === "error") {
    return (
      <ErrorView
        message={state.message}
        statusCode={state.statusCode}
        onRetry={() => recitations.list.load()}
      />
    );
  }
  if (state.status === "success" && state.data.length === 0) {
    return <EmptyView message={text("no_supplication")} />;
  }
  const download = (recitation: PrayerRecitation) => {
    const { link, reciter = "", qualities } = recitation;
    sheet.close();
    const title = item!.title;
    return showDownloadSheet({
      folder: "Prayer",
      openWhenComplete: true,
      onOpen: () => recitations.play(recitation),
      bundle: {
        link,
        title: `${title}-${reciter}`,
        description: `${text("download")} ${title} ${text("with_voice")} ${reciter}`,
        kind: "Sound",
        entries: qualities.map(({ link, bitrate }) => ({ link, quality: bitrate })),
      },
    });
  };
  return (
    <RecitationGroup title={text("select_reciter")}>
      {state.status !== "success" ? (
        <Repeat count={3} gap={10}>
          <Skeleton height={54} radius={15} />
        </Repeat>
      ) : (
        state.data.map((recitation) => (
          <RecitationChoiceRow
            key={recitation.link}
            name={recitation.reciter ?? ""}
            selected={recitation.link === chosen?.link}
            onSelect={() => {
              sheet.close();
              return recitations.choose(recitation);
            }}
            onDownload={recitation.qualities.length > 0 ? () => download(recitation) : undefined}
          />
        ))
      )}
    </RecitationGroup>
  );
}
