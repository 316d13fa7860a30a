import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Tabs } from "../../../ui/inputs/tabs";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { type CourseListKind, CourseRepository } from "../course_repository";
import { CoursesBanner } from "../courses_banner";
import { CourseCard } from "./course_card";

/** The catalogue of all courses. */
export const CourseListScreen = () => (
  <Screen actions={<HomeMenu />}>
    <ListPage head={<CoursesBanner />}>
      <Tabs
        inset={22}
        label={text("edu_courses")}
        tabs={[
          { title: text("attendance_course"), content: <CourseList kind="inPerson" /> },
          { title: text("non_attendance_course"), content: <CourseList kind="nonAttendance" /> },
        ]}
      />
    </ListPage>
  </Screen>
);

function CourseList({ kind }: { kind: CourseListKind }) {
  const holder = useHolder(
    () => new RequestHolder((signal) => new CourseRepository().readCourses(kind, signal)),
  );
  return (
    <LoadedView
      holder={holder}
      placeholder={
        <Repeat count={10} gap={10} inset={22}>
          <Placeholder shape="pictureResult" />
        </Repeat>
      }
    >
      {(courses) =>
        courses.length === 0 ? (
          <EmptyView message={text("no_course")} />
        ) : (
          <List
            items={courses}
            itemKey={({ id }) => id}
            renderItem={(course) => <CourseCard course={course} />}
            gap={10}
            inset={22}
            rowHeight={110}
          />
        )
      }
    </LoadedView>
  );
}
