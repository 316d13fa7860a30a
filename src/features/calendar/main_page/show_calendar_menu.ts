import { pushScreenRoute } from "../../../core/navigation/navigation";
import type { ScreenTaking } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import { openTarget } from "../../../ui/screen/open_target";
import { showAzanPlayChoiceDialog } from "../../azan";
import { showSideDrawer } from "../../home";
import { selectCityByPosition } from "../../places";
import type { CalendarPageHolder } from "./calendar_page_holder";

const openTimeAndLocation = () => pushScreenRoute("AzanSettingsScreen", { page: "timeLocation" });

/** The calendar's tools, then what belongs to the prayer times. */
export function showCalendarMenu(holder: CalendarPageHolder, goToDate: () => unknown): void {
  const { day } = holder;
  const open = (screen: ScreenTaking) => () => openTarget({ screen });
  showSideDrawer({
    entries: [
      {
        title: text("date_conversion"),
        icon: "calendar_menu_refresh",
        onSelect: () => pushScreenRoute("DateConversionScreen"),
      },
      { title: text("go_to_date"), icon: "calendar_menu_search", onSelect: goToDate },
      {
        title: text("azkar"),
        icon: "calendar_menu_book",
        onSelect: () => pushScreenRoute("ReligiousPracticeScreen", { date: day }),
      },
      {
        title: text("calculate_distance"),
        icon: "calendar_menu_arrow_circle",
        onSelect: () => pushScreenRoute("DaysBetweenDatesScreen"),
      },
      {
        title: text("occasions_at_a_glance"),
        icon: "calendar_menu_small_calendar",
        onSelect: () => pushScreenRoute("OccasionsAtAGlanceScreen", { year: holder.state.month.year }),
      },
      {
        title: text("reminder_and_note"),
        icon: "calendar_menu_document",
        onSelect: open("NotesAndRemindersScreen"),
      },
      {
        title: text("qibla_finder"),
        icon: "calendar_menu_chart_circle",
        onSelect: open("QiblaCompassScreen"),
      },
      { title: text("set_horizon"), icon: "location", onSelect: selectCityByPosition },
      {
        title: text("adhan_settings"),
        icon: "calendar_menu_settings",
        onSelect: () => pushScreenRoute("AzanSettingsScreen"),
      },
      { title: text("location_and_time_management"), onSelect: openTimeAndLocation },
      { title: text("adhan_calculation_method"), onSelect: openTimeAndLocation },
      { title: text("adhan_play_management"), onSelect: showAzanPlayChoiceDialog },
      { title: text("adhan_report"), onSelect: () => pushScreenRoute("AzanReportsScreen") },
    ],
  });
}
