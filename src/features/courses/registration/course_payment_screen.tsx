import { useState } from "react";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { CheckBox } from "../../../ui/inputs/check_box";
import styles from "../courses.module.css";
import type { CityOfCourse } from "./course_identity_review_screen";
import ownStyles from "./course_payment_screen.module.css";
import { FactList } from "./fact_list";
import { priceText } from "./price_text";
import { RegistrationScreen } from "./registration_screen";
import { TermsRow } from "./terms_row";
import { useCoursePayment } from "./use_course_payment";

export function CoursePaymentScreen({ args: { course, city } }: { args: CityOfCourse }) {
  const { id, cost, bookCost } = course;
  const pay = useCoursePayment(id);
  const [withBook, setWithBook] = useState(true);
  const hasBook = bookCost === undefined ? undefined : withBook;
  return (
    <RegistrationScreen
      course={course}
      step={2}
      footer={
        <>
          <TermsRow />
          <GradientButton label={text("pay_register")} onPress={() => pay({ city, hasBook })} />
        </>
      }
    >
      <h2 className={styles.heading}>{text("final_confirmation_payment")}</h2>
      <p className={styles.long}>{text("participle_payment_description")}</p>
      {bookCost !== undefined && (
        <CheckBox checked={withBook} onChange={setWithBook}>
          {`${text("handbook_educational_book")}: ${priceText(bookCost)}`}
        </CheckBox>
      )}
      <FactList
        facts={[
          ...(bookCost === undefined ? [[text("handbook_educational_book"), text("no_have")] as const] : []),
          [text("price_of_course"), priceText(cost)],
          [text("course_fee"), priceText(cost + (hasBook ? (bookCost ?? 0) : 0))],
        ]}
      />
      <section className={ownStyles.venue}>
        <h2 className={styles.heading}>
          {text("event_location_time")}
          <Icon name="error" size={18} color="var(--error-red)" />
        </h2>
        {city.address && <p className={styles.long}>{city.address}</p>}
        {city.time && (
          <Text weight={700} color="title">
            {text("course_start_time")} {city.time}
          </Text>
        )}
      </section>
    </RegistrationScreen>
  );
}
