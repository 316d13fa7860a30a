import { useState } from "react";
import { text } from "../../../l10n/texts";
import { readAutoScrollSpeed, writeAutoScrollSpeed } from "../../../ui/reader/auto_scroll_speed";
import { AutoScrollSpeedField } from "../../../ui/reader/auto_scroll_speed_field";
import { readPageViewType, writePageViewType } from "../../../ui/reader/page_view_type";
import { PageViewTypeChoice } from "../../../ui/reader/page_view_type_choice";
import { ReaderSettingsPage } from "../../../ui/reader/reader_settings_page";
import { useRoute } from "../../../ui/screen/route_context";
import { SettingsCard } from "../../../ui/settings/settings_card";

/** How the texts of the prayer books are read. */
export function PrayerSettingsScreen() {
  const route = useRoute();
  const [pageView, setPageView] = useState(() => readPageViewType("PRAYER_PAGE_VIEW_TYPE"));
  const [speed, setSpeed] = useState(readAutoScrollSpeed);
  return (
    <ReaderSettingsPage
      title={text("prayer_settings")}
      onSave={async () => {
        await Promise.all([
          writePageViewType("PRAYER_PAGE_VIEW_TYPE", pageView),
          writeAutoScrollSpeed(speed),
        ]);
        route.close();
      }}
    >
      <PageViewTypeChoice
        title={text("page_display_type")}
        book="prayer"
        value={pageView}
        onChange={setPageView}
      />
      <SettingsCard>
        <AutoScrollSpeedField label={text("auto_scroll_speed")} speed={speed} onChange={setSpeed} />
      </SettingsCard>
    </ReaderSettingsPage>
  );
}
