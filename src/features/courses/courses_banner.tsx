import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";

/** The head of the pages that are about courses as such. */
export const CoursesBanner = () => (
  <Banner
    colors={["#0093ea", "#00a3dd"]}
    tint="#2fb4f0"
    title={text("educational_courses")}
    icon="dureh"
    iconSize={22}
  />
);
