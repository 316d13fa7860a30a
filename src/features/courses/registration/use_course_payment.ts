import { useRoute } from "../../../ui/screen/route_context";
import { useInView } from "../../../ui/screen/use_in_view";
import { useReturn } from "../../../ui/screen/use_return";
import { type CourseChoice, CourseRepository } from "../course_repository";
import { openMyCourse, payForCourse } from "./pay_for_course";

/** The courses whose payment has begun in this window: he may go back and open its page anew before he pays. */
const begun = new Set<number>();

/**
 * Gives the function that registers the user for a course. The page of the payment leads back into a window of its
 * own: whoever returns to this one must not find the button with which he has paid already.
 */
export function useCoursePayment(courseId: number): (choice?: CourseChoice) => Promise<void> {
  const route = useRoute();
  const look = async () => {
    if (!route.isOnTop || !begun.has(courseId)) return;
    // Without an answer, the page stays as it is.
    const isMine = await new CourseRepository().isMyCourse(courseId).catch(() => false);
    if (!isMine || !route.isOnTop) return;
    begun.delete(courseId);
    openMyCourse();
  };
  useReturn(look);
  // The azan may lie over it when he returns.
  useInView(look);
  return async (choice) => {
    if (await payForCourse(route, courseId, choice)) begun.add(courseId);
    else begun.delete(courseId);
  };
}
