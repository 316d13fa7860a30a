import type { ReligiousPracticeType } from "../../../core/links/parse_app_link";
import type { CalendarDate } from "../../../dates/calendar_date";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { List } from "../../../ui/lists/list";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import type { DayAct } from "../data/day_acts";
import { ActCard } from "./act_card";
import styles from "./acts_list_screen.module.css";

export interface ActsListArguments {
  readonly title: string;
  readonly acts: readonly DayAct[];
  readonly kind: ReligiousPracticeType;
  readonly date: CalendarDate;
}

/** The acts of one kind on a day. */
export function ActsListScreen({ args: { title, acts, kind, date } }: { args: ActsListArguments }) {
  const route = useRoute();
  return (
    <Screen title={title} actions={<HomeMenu />}>
      <div className={styles.page}>
        <Pressable className={styles.back} radius={20} onPress={() => route.close()}>
          <Icon name="arrow_right" size={16} />
          <strong>{text("daily_acts")}</strong>
          {text("return_day_acts")}
        </Pressable>
        <List
          label={title}
          items={acts}
          itemKey={({ id }) => id}
          renderItem={(act) => <ActCard act={act} kind={kind} date={date} />}
          rowHeight={76}
          gap={10}
          inset={22}
        />
      </div>
    </Screen>
  );
}
