import { useEffect, useRef } from "react";
import { useRoute } from "../../../ui/screen/route_context";
import { type CourseChoice, CourseRepository } from "../course_repository";
import { openMyCourse, payForCourse } from "./pay_for_course";

/**
 * Gives the function that registers the user for a course. The page of the payment leads back into a window of its
 * own: whoever returns to this one must not find the button with which he has paid already.
 */
export function useCoursePayment(courseId: number): (choice?: CourseChoice) => Promise<void> {
  const route = useRoute();
  const isPaying = useRef(false);
  useEffect(() => {
    const look = async () => {
      if (document.hidden || !isPaying.current) return;
      // Without an answer, the page stays as it is.
      const course = await new CourseRepository().readMyCourse().catch(() => undefined);
      if (typeof course === "object" && course.id === courseId && route.isOnTop) openMyCourse();
    };
    document.addEventListener("visibilitychange", look);
    return () => document.removeEventListener("visibilitychange", look);
  }, [courseId, route]);
  return async (choice) => {
    isPaying.current = await payForCourse(courseId, choice);
  };
}
