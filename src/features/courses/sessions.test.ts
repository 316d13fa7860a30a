import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../service/start_test_session";
import { JsonRecord } from "../../core/api/json_record";
import { NotificationManager } from "../../core/notifications/notification_manager";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { CourseRepository } from "./course_repository";
import { LessonList } from "./main/lesson_list";
import { MyCourseHolder } from "./my_course/my_course_holder";
import { isUnlocked, type Lesson, readClassSession } from "./records/session";

const calendars = 1;
const suras = 2;

it("opens the passed lessons and the one after them", async () => {
  const places = (passed: readonly boolean[]) => {
    const lessons = passed.map((isPassed) => ({ isPassed }) as Lesson);
    return [...lessons, undefined].map((_, place) => isUnlocked(lessons, place));
  };
  // The last place stands for the final exam.
  expect(places([false])).toEqual([true, false]);
  expect(places([true, false, false])).toEqual([true, true, false, false]);
  expect(places([true, false, true])).toEqual([true, true, false, false]);
  expect(places([true, true])).toEqual([true, true, true]);

  await startSignedInTestSession();
  await new CourseRepository().addInvoice(calendars);
  const list = new LessonList(calendars);
  await list.load();
  const lessons = () => (list.state.status === "success" ? list.state.data : []);
  expect(lessons().map(({ number }) => number)).toEqual([1, 2, 3, 4]);
  expect(isUnlocked(lessons(), 1)).toBe(false);
  list.markPassed(lessons()[0]!.id);
  expect(isUnlocked(lessons(), 1)).toBe(true);
});

it("reads the classes in their order", async () => {
  const session = (weight: number, more = {}) => ({
    id: weight,
    title: `${weight}`,
    weight,
    startDate: "2026-12-30T12:00:00.000Z",
    courseInfo: { id: suras, name: "", exam_id: 2, examPassScore: 12, examDate: "2026-12-30T12:00:00.000Z" },
    ...more,
  });
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("getOnlineSessions")
      ? Response.json({ data: [session(2), session(1, { isHeld: true, participated: true })] })
      : undefined,
  );
  const sessions = await new CourseRepository().readClasses("online", suras);
  expect(sessions).toMatchObject([
    { number: 1, isHeld: true, participated: true, start: new Date("2026-12-30T12:00:00Z") },
    { number: 2, isHeld: false, participated: false, teacher: undefined },
  ]);
  expect(readClassSession(new JsonRecord(session(1, { startDate: "soon" })))).toBeUndefined();
});

it.each([
  [400, 6159, "ended"],
  [400, 6158, "removed"],
  [400, 5873, "none"],
])("reads a refusal with status %i and number %i as a loss", async (status, id, loss) => {
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("getInPersonSessions") ? Response.json({ message: "", id }, { status }) : undefined,
  );
  expect(await new CourseRepository().readClasses("inPerson", 3)).toBe(loss);
});

it("takes the same numbers with another status for plain failures", async () => {
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("getInPersonSessions")
      ? Response.json({ message: "", id: 6158 }, { status: 403 })
      : undefined,
  );
  await expect(new CourseRepository().readClasses("inPerson", 3)).rejects.toMatchObject({ statusCode: 403 });
});

it("ends the reminders with the course", async () => {
  let isOver = false;
  await startSignedInTestSession({}, ({ url }) =>
    isOver && url.includes("getMyCourse")
      ? Response.json({ message: "", id: 6159 }, { status: 400 })
      : undefined,
  );
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), () => {});
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
  const reminders = manager.findNotificationProvider("course");
  await reminders.setEnabled(true);
  await new CourseRepository().addInvoice(calendars);

  const holder = new MyCourseHolder();
  await holder.load();
  expect(holder.state).toMatchObject({ data: { id: calendars } });
  isOver = true;
  await holder.refresh();
  expect(holder.state).toMatchObject({ data: "ended" });
  expect(reminders.settings.enabled).toBe(false);
});
