import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { NotificationManager } from "../../core/notifications/notification_manager";
import { serviceRegistry } from "../../core/registry/service_registry";
import type { CourseLoss } from "./course_repository";
import { type Notice, showNotice } from "./show_notice";

const notices: Readonly<Record<Exclude<CourseLoss, "none">, Notice>> = {
  ended: { icon: "check_outline", scheme: "green", title: "course_end_title", body: "course_is_end" },
  removed: {
    icon: "delete_file",
    scheme: "red",
    title: "reject_from_course",
    body: "reject_from_course_des",
  },
};

/** Tells why the user no longer has a course, if he had one. */
export function showCourseLoss(loss: CourseLoss, onUnderstood?: () => void): void {
  if (loss !== "none") showNotice(notices[loss], { isSticky: true, onUnderstood });
}

/** Without a course, there is no session left to be reminded of. It never fails: the user has still to hear why. */
export const endCourseReminders = (): Promise<void> =>
  serviceRegistry
    .get(NotificationManager)
    .findNotificationProvider("course")
    .setEnabled(false)
    .catch(handleGlobalException);
