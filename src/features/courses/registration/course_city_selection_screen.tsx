import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Select } from "../../../ui/inputs/select";
import styles from "../courses.module.css";
import type { CourseDetails } from "../records/course";
import { RegistrationScreen } from "./registration_screen";

export function CourseCitySelectionScreen({ args: course }: { args: CourseDetails }) {
  const [chosen, setChosen] = useState<number>();
  const city = course.cities.find(({ id }) => id === chosen);
  return (
    <RegistrationScreen
      course={course}
      step={0}
      footer={
        <GradientButton
          label={text("submit_and_continue")}
          disabled={!city}
          onPress={() => city && pushScreenRoute("CourseIdentityReviewScreen", { course, city })}
        />
      }
    >
      <h2 className={styles.heading}>{text("select_course_city")}</h2>
      {course.cities.length > 0 && (
        <Select
          label={text("select_city")}
          options={course.cities.map(({ id, name }) => ({ value: id, label: name }))}
          value={chosen}
          onChange={setChosen}
          fill="var(--card-surface)"
        />
      )}
      <p className={styles.long}>{text("course_participate_select_city_text")}</p>
    </RegistrationScreen>
  );
}
