import { useHolder } from "../../../ui/screen/use_holder";
import { MyCourseHolder } from "./my_course_holder";
import { MyCourseView } from "./my_course_view";

/** Leads to the user's course, or to the catalogue where he has none. */
export const MyCourseEntryScreen = () => <MyCourseView holder={useHolder(() => new MyCourseHolder())} />;
