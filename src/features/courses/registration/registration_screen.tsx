import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { ProgressBar } from "../../../ui/media/progress_bar";
import { Screen } from "../../../ui/screen/screen";
import styles from "../courses.module.css";
import type { CourseDetails } from "../records/course";
import ownStyles from "./registration_screen.module.css";

const steps = [
  { title: "select_city", done: 0.17 },
  { title: "identity_info", done: 0.5 },
  { title: "final_payment", done: 1 },
] as const;

interface RegistrationScreenProps {
  course: CourseDetails;
  /** 0 for the first. */
  step: 0 | 1 | 2;
  /** What leads on. */
  footer: ReactNode;
  children: ReactNode;
}

/** The frame of the three steps by which a user registers for a course in person. */
export const RegistrationScreen = ({ course, step, footer, children }: RegistrationScreenProps) => (
  <Screen actions={<HomeMenu />} footer={<div className={ownStyles.footer}>{footer}</div>}>
    <div className={styles.page}>
      <section className={styles.card}>
        <Text as="h1" size={15} weight={700} color="title" lines={2}>
          {course.name}
        </Text>
        <ProgressBar fraction={steps[step].done} label={text("course_registration_in_person")} height={10} />
        <ol className={ownStyles.steps}>
          {steps.map(({ title }, place) => (
            <li
              key={title}
              className={ownStyles.step}
              data-reached={place <= step || undefined}
              aria-current={place === step ? "step" : undefined}
            >
              {text(title)}
            </li>
          ))}
        </ol>
      </section>
      {children}
    </div>
  </Screen>
);
