import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Row } from "../../../ui/lists/row";

export const TermsRow = ({ background }: { background?: string }) => (
  <Row
    icon="chart_2"
    iconColor="var(--accent-teal)"
    title={text("course_terms_conditions")}
    padding="14px 16px"
    background={background}
    onPress={() => pushScreenRoute("CourseTermsScreen")}
  />
);
