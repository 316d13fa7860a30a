import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { endCourseReminders } from "../course_loss";
import { CourseRepository } from "../course_repository";
import { CourseReminderHolder } from "./course_reminders";

/** Lets the reminders of classes follow those that the service has moved, also where nobody opens the course. */
export async function renewCourseReminders(): Promise<void> {
  const provider = serviceRegistry.get(NotificationManager).findNotificationProvider("course");
  if (!signedInNotifier.value || (await provider.findNextTimes()).size === 0) return;
  const repository = new CourseRepository();
  const course = await repository.readMyCourse();
  if (typeof course === "string") return endCourseReminders();
  if (course.mode === "offline") return;
  const sessions = await repository.readClasses(course.mode, course.id);
  if (typeof sessions === "string") return endCourseReminders();
  if (signedInNotifier.value) await new CourseReminderHolder(sessions).update();
}
