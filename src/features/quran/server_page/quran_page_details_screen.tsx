import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { RequestHolder } from "../../../core/state/request_holder";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { ReaderPlaceholder } from "../../../ui/reader/reader_placeholder";
import { ReaderScreen } from "../../../ui/reader/reader_screen";
import { useReaderLook } from "../../../ui/reader/use_reader_look";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useMark } from "../../reactions";
import { QuranHeading } from "../quran_banner";
import { quranFontSections, readQuranFonts } from "../reader/quran_look";
import { ServerPageText } from "./server_page_text";
import { ServerPageTools } from "./server_page_tools";
import { readServerQuranPage, serverPageTitle } from "./server_quran_page";
import { usePageRecitation } from "./use_page_recitation";

/** A page of the Quran that the service keeps, by its id there. */
export function QuranPageDetailsScreen({ args: { id } }: { args: { readonly id: number } }) {
  const holder = useHolder(
    () =>
      new RequestHolder(async (signal) => {
        const url = buildApiUrl("quran/pageApi/showQuranPage/", { lang: true });
        const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, { query: { id }, signal });
        return readServerQuranPage(json.record("data"));
      }),
  );
  const state = useHolderState(holder);
  const page = state.status === "success" ? state.data : undefined;
  const recitation = usePageRecitation(page, { screen: "quran_details", values: { id } });
  const mark = useMark("bookmark", { kind: "quranPage", id }, { record: page });
  const { look, chooseFonts } = useReaderLook(readQuranFonts, { sections: quranFontSections });
  return (
    <ReaderScreen
      heading={<QuranHeading state={state} titleOf={serverPageTitle} />}
      tools={
        page && (
          <ServerPageTools page={page} recitation={recitation} mark={mark} onChooseFonts={chooseFonts} />
        )
      }
    >
      <LoadedView holder={holder} placeholder={<ReaderPlaceholder />}>
        {({ verses }) => <ServerPageText verses={verses} fonts={look} />}
      </LoadedView>
    </ReaderScreen>
  );
}
