import { useRef } from "react";
import { useRoute } from "../../../ui/screen/route_context";
import { useInView } from "../../../ui/screen/use_in_view";
import { useReturn } from "../../../ui/screen/use_return";
import { type CourseChoice, CourseRepository } from "../course_repository";
import { openMyCourse, payForCourse } from "./pay_for_course";

/**
 * Gives the function that registers the user for a course. The page of the payment leads back into a window of its
 * own: whoever returns to this one must not find the button with which he has paid already.
 */
export function useCoursePayment(courseId: number): (choice?: CourseChoice) => Promise<void> {
  const route = useRoute();
  const isPaying = useRef(false);
  const look = async () => {
    if (!isPaying.current) return;
    // Without an answer, the page stays as it is.
    const isMine = await new CourseRepository().isMyCourse(courseId).catch(() => false);
    if (isMine && route.isOnTop) openMyCourse();
  };
  useReturn(look);
  // The azan may lie over it when he returns.
  useInView(look);
  return async (choice) => {
    isPaying.current = await payForCourse(route, courseId, choice);
  };
}
