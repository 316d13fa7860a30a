import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { loadSavedUser } from "../../../core/session/saved_user";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { showIdentityDialog } from "../../../ui/feedback/show_identity_dialog";
import { Row } from "../../../ui/lists/row";
import type { CourseCity, CourseDetails } from "../records/course";
import { FactList } from "./fact_list";
import { isIdentityComplete } from "./is_identity_complete";
import { RegistrationScreen } from "./registration_screen";

export interface CityOfCourse {
  readonly course: CourseDetails;
  readonly city: CourseCity;
}

export function CourseIdentityReviewScreen({ args }: { args: CityOfCourse }) {
  const { course, city } = args;
  const [user, setUser] = useState(loadSavedUser);
  const edit = async () => {
    await pushScreenRoute("IdentityFormScreen");
    setUser(loadSavedUser());
  };
  const goOn = () => {
    if (isIdentityComplete(user)) return pushScreenRoute("CoursePaymentScreen", args);
    showIdentityDialog((dialog) => {
      dialog.close();
      return edit();
    });
    return undefined;
  };
  return (
    <RegistrationScreen
      course={course}
      step={1}
      footer={
        <>
          <Row
            icon="edit_square"
            iconColor="var(--accent-teal)"
            title={text("edit_identity_info")}
            padding="14px 16px"
            onPress={edit}
          />
          <GradientButton label={text("submit_and_continue")} onPress={goOn} />
        </>
      }
    >
      <Heading icon="warranty">{text("identity_verification")}</Heading>
      <FactList
        facts={[
          [text("full_name"), user?.name ?? "-"],
          [text("national_id"), user?.nationalCode],
          [text("mobile_phone"), user?.phoneNumber],
          [text("date_of_birth"), user?.birthday && formatCalendarDatePattern(user.birthday, "yyyy/MM/dd")],
          [text("landline_number"), <Landline key="landline" number={user?.landlinePhone} />],
        ]}
      />
      <FactList
        facts={[
          [text("city_of_residence"), user?.city?.name],
          [text("class_city"), city.name],
        ]}
      />
    </RegistrationScreen>
  );
}

/** With a line between the code of the province and the number in it. The service writes "null" for none. */
const Landline = ({ number = "" }: { number?: string }) =>
  number !== "null" && (
    <bdi dir="ltr">{number.length === 11 ? `${number.slice(0, 3)} | ${number.slice(3)}` : number}</bdi>
  );
