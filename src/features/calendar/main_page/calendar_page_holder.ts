import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { type CalendarDate, initCalendarDate, julianDayOfCalendarDate } from "../../../dates/calendar_date";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import type { PlacedOccasion } from "../../../dates/calendar_occasion";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { addMonthsToMonthYear, type MonthYear, moveCalendarDateToMonth } from "../../../dates/month_year";
import { calendarChanges } from "../data/calendar_changes";
import { loadDayOccasions, loadDaySpouseOccasions, loadYearHolidays } from "../data/occasions";

interface CalendarPageState {
  readonly today: CalendarDate;
  /** The day that the user has picked. It goes with him from month to month. */
  readonly chosen?: CalendarDate;
  readonly month: MonthYear;
  /** Of the day that the page is about: the chosen one, or else today. Nothing as long as they are not known. */
  readonly occasions?: readonly PlacedOccasion[];
  readonly spouseOccasions?: readonly PlacedOccasion[];
  /** Around the month shown, by the number of their day in the row of all days. */
  readonly holidays: ReadonlySet<number>;
}

/** The month, the day in it and what falls on that day. */
export class CalendarPageHolder extends StateHolder<CalendarPageState> {
  /** `opened` is the day that the page was opened for. */
  constructor(opened?: CalendarDate) {
    const today = todayInUserCalendar();
    super({
      today,
      chosen: opened && compareCalendarDays(opened, today) !== 0 ? opened : undefined,
      month: opened ?? today,
      holidays: new Set(),
    });
    this.#loadDay();
    this.#loadHolidays();
    const forget = calendarChanges.subscribe(() => this.refreshToday());
    this.atClose(forget);
  }

  get day(): CalendarDate {
    return this.state.chosen ?? this.state.today;
  }

  /** A day in the month shown. */
  get shownDate(): CalendarDate {
    const { month, today } = this.state;
    const isMonthOf = (date: CalendarDate) => date.year === month.year && date.month === month.month;
    return isMonthOf(this.day) ? this.day : initCalendarDate(today.system, month.year, month.month, 1);
  }

  choose(chosen: CalendarDate): void {
    this.emit({ ...this.state, chosen });
    this.#loadDay();
  }

  /** Shows another month; the chosen day moves into it. */
  turnTo(month: MonthYear): void {
    const { chosen } = this.state;
    this.emit({ ...this.state, month, chosen: chosen && moveCalendarDateToMonth(chosen, month) });
    this.#loadDay();
    this.#loadHolidays();
  }

  goTo(date: CalendarDate): void {
    this.emit({ ...this.state, month: date, chosen: date });
    this.#loadDay();
    this.#loadHolidays();
  }

  /** Follows the clock into the next day, and with it the page when that shows today. */
  refreshToday(): void {
    const { today, month } = this.state;
    const present = todayInUserCalendar();
    const isNewDay = compareCalendarDays(present, today) !== 0;
    const isAboutToday = compareCalendarDays(this.day, today) === 0;
    const chosen = isNewDay && isAboutToday ? undefined : this.state.chosen;
    const showsToday = !chosen && month.year === today.year && month.month === today.month;
    this.emit({ ...this.state, today: present, chosen, month: showsToday ? present : month });
    this.#loadDay();
    this.#loadHolidays();
  }

  async #loadDay(): Promise<void> {
    const { day } = this;
    try {
      const [occasions, spouseOccasions] = await Promise.all([
        loadDayOccasions(day),
        loadDaySpouseOccasions(day),
      ]);
      // Of another day that was chosen since, these would be the wrong ones.
      if (this.day === day) this.emit({ ...this.state, occasions, spouseOccasions });
    } catch (error) {
      handleGlobalException(error);
      if (this.day === day) this.emit({ ...this.state, occasions: undefined, spouseOccasions: undefined });
    }
  }

  async #loadHolidays(): Promise<void> {
    const { month } = this.state;
    const years = new Set([-1, 0, 1].map((step) => addMonthsToMonthYear(month, step).year));
    try {
      const holidays = (await Promise.all([...years].map(loadYearHolidays))).flat();
      if (this.state.month === month) {
        this.emit({
          ...this.state,
          holidays: new Set(holidays.map(({ date }) => julianDayOfCalendarDate(date))),
        });
      }
    } catch (error) {
      handleGlobalException(error);
    }
  }
}
