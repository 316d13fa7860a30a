import { useEffect } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { loadPlayedAzanReports } from "../alarms/azan_reports";
import { requireAzanPermissions } from "../permissions/azan_permission_dialogs";
import { AzanReportCard } from "./azan_report_card";

/** Which azans were heard, and what may have kept the others from it. */
export function AzanReportsScreen() {
  const route = useRoute();
  const holder = useHolder(() => new RequestHolder(loadPlayedAzanReports));
  useEffect(() => requireAzanPermissions(route.close), [route]);
  return (
    <Screen title={text("azan_playback_report")}>
      <LoadedView holder={holder} errorMessage={text("azan_report_error_title")}>
        {(reports) =>
          reports.length === 0 ? (
            <EmptyView message={text("azan_repost_list_empty")} />
          ) : (
            <List
              items={reports}
              itemKey={({ id }) => id}
              renderItem={(report) => <AzanReportCard report={report} />}
              gap={10}
              inset={22}
              rowHeight={150}
            />
          )
        }
      </LoadedView>
    </Screen>
  );
}
