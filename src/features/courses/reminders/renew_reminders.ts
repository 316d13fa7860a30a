import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { CourseRepository } from "../course_repository";
import { CourseReminderHolder } from "./course_reminders";

/** Lets the reminders of classes follow those that the service has moved, also where nobody opens the course. */
export async function renewCourseReminders(): Promise<void> {
  const provider = serviceRegistry.get(NotificationManager).findNotificationProvider("course");
  const planned = await provider.findNextTimes();
  if (!signedInNotifier.value || planned.size === 0) return;
  const repository = new CourseRepository();
  const course = await repository.readMyCourse();
  if (typeof course === "string" || course.mode === "offline") return;
  const sessions = await repository.readClasses(course.mode, course.id);
  if (typeof sessions !== "object") return;
  // What fell due while the app was closed is only about to be shown.
  const now = Date.now();
  const isDue = (id: number) => planned.get(String(id))?.some((time) => time <= now);
  const reminders = new CourseReminderHolder(sessions.filter(({ id }) => !isDue(id)));
  // Windows that open together would double them.
  await runExclusively("course-reminders", () => reminders.update());
}
