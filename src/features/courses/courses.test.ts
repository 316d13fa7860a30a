import { expect, it } from "vitest";
import { createService } from "../../../service/service";
import { startSignedInTestSession } from "../../../service/start_test_session";
import { JsonRecord } from "../../core/api/json_record";
import { initCalendarDate } from "../../dates/calendar_date";
import { CourseRepository } from "./course_repository";
import { readCourseDetails } from "./records/course";
import { isIdentityComplete } from "./registration/is_identity_complete";

const calendars = 1;
const patterns = 3;
const mosques = 4;

const pay = (page: string | undefined) => createService().request(`${page}?outcome=paid`);

it("lists the courses by their kinds, and reads each with its topics in their order", async () => {
  await startSignedInTestSession();
  const repository = new CourseRepository();
  expect((await repository.readCourses("inPerson")).map(({ id }) => id)).toEqual([patterns]);
  expect((await repository.readCourses("nonAttendance")).map(({ id }) => id)).toEqual([1, 2, mosques]);

  const { mode, cities, sessions } = await repository.readCourse(patterns);
  expect([mode, cities.length, sessions.length]).toEqual(["inPerson", 31, 3]);

  const topic = (id: number, weight: number) => ({ id, title: `${id}`, weight });
  const sorted = readCourseDetails(
    new JsonRecord({
      id: 9,
      name: "",
      type: 1,
      teaser: "no address",
      sessions: [{ id: 1, sessionIndexes: [topic(1, 3), topic(2, 1), topic(3, 2)] }],
    }),
  );
  expect(sorted).toMatchObject({ cost: 0, teaser: undefined, cities: [] });
  expect(sorted?.sessions[0]?.topics.map(({ id }) => id)).toEqual([2, 3, 1]);
});

it("registers for a free course at once, and for any other when its invoice is paid", async () => {
  const { requests } = await startSignedInTestSession();
  const repository = new CourseRepository();
  expect(await repository.readMyCourse()).toBe("none");
  await expect(repository.addInvoice(mosques)).rejects.toMatchObject({ id: 6010 });

  requests.length = 0;
  expect(await repository.addInvoice(calendars)).toEqual({ price: 0, page: undefined });
  expect(await Promise.all(requests.map((request) => request.json()))).toEqual([
    { course_id: calendars },
    { id: expect.any(Number), isMobile: true, userMobile: null, userEmail: null },
  ]);
  expect(await repository.readMyCourse()).toMatchObject({ id: calendars, mode: "offline" });

  const [city] = (await repository.readCourse(patterns)).cities;
  const { price, page } = await repository.addInvoice(patterns, { city: city!, hasBook: true });
  expect(price).toBe(1_650_000);
  expect(await repository.readMyCourse()).toMatchObject({ id: calendars });
  expect((await pay(page)).headers.get("location")).toContain(encodeURIComponent("true,186,"));
  expect(await repository.readMyCourse()).toMatchObject({ id: patterns, mode: "inPerson" });
});

it.each([
  [{ data: {} }, 200, "none"],
  [{ message: "", id: 6159 }, 400, "ended"],
  [{ message: "", id: 6158 }, 403, "removed"],
])("reads %j as no course", async (body, status, loss) => {
  await startSignedInTestSession({}, ({ url }) =>
    url.includes("getMyCourse") ? Response.json(body, { status }) : undefined,
  );
  expect(await new CourseRepository().readMyCourse()).toBe(loss);
});

it("asks for the whole identity", () => {
  const birthday = initCalendarDate("Shamsi", 1370, 1, 1);
  const user = {
    name: "مریم",
    phoneNumber: "0912",
    nationalCode: "1",
    landlinePhone: "021",
    hasPassword: false,
  };
  expect(isIdentityComplete({ ...user, birthday })).toBe(true);
  expect(isIdentityComplete(user)).toBe(false);
  expect(isIdentityComplete({ ...user, birthday, landlinePhone: " " })).toBe(false);
  expect(isIdentityComplete(undefined)).toBe(false);
});
