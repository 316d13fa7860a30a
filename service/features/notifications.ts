import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";

const pageSize = 10;

export function addNotificationRoutes(service: StandIn): void {
  const inbox = [1, 2, 3].flatMap(writeMessages).map((message, place) => ({
    id: String(9000 - place),
    ...message,
    createdAtObj: writeMoment(Date.now() - place ** 3 * 10 * 60_000),
  }));
  service.get("notification/sendBoxApi/getUserNotifications", (context) => {
    service.requireAccount(context);
    const lastId = context.req.query("lastId");
    const start = lastId === undefined ? 0 : inbox.findIndex(({ id }) => id === lastId) + 1;
    return inbox.slice(start, start + pageSize);
  });

  addWeeklyReminderRoutes(service);
  addPreferenceRoutes(service);
}

interface WeeklyTime {
  readonly day: number;
  readonly time: string;
}

function addWeeklyReminderRoutes(service: StandIn): void {
  // By user and project.
  const schedules = new Map<string, readonly WeeklyTime[]>();
  service.get("notification/weekNotifyApi/getWeekNotify", (context) => {
    const { key } = service.requireAccount(context);
    const schedule = schedules.get(`${key} ${context.req.query("project_id")}`) ?? [];
    return schedule.map(({ day, time }) => ({ weekDay: day, time: `${time}:00` }));
  });
  service.post("notification/weekNotifyApi/addWeekNotify", async (context) => {
    const { key } = service.requireAccount(context);
    const { input, project_id } = await context.req.json<{ input: WeeklyTime[]; project_id: number }>();
    const isGood = ({ day, time }: WeeklyTime) => day >= 0 && day <= 7 && /^\d\d:\d\d$/.test(time);
    if (!input.every(isGood)) throw new Refusal(422, "زمان یادآوری نامعتبر است.", 1010);
    schedules.set(`${key} ${project_id}`, input);
  });
}

function addPreferenceRoutes(service: StandIn): void {
  const chosen = new Map<string, object>();
  const everything = {
    doubt: true,
    idea: true,
    pray: true,
    wiki: true,
    competition: true,
    abstinence: true,
    quran: true,
    notification: true,
  };
  service.get("notification/userNotifApi/getUserNotif", (context) => ({
    data: { ...everything, ...chosen.get(service.requireAccount(context).key) },
  }));
  service.post("notification/userNotifApi/setUserNotif", async (context) => {
    const { user_id, ...preferences } = await context.req.json<Record<string, unknown>>();
    chosen.set(service.requireAccount(context).key, preferences);
  });
}

/** One message of each kind, newest first. */
const writeMessages = (round: number) => [
  {
    projectName: "ticket",
    node: 480 - round,
    title: "پاسخ تازه به تیکت شما",
    message: `پشتیبانی به تیکت شماره ${persian(480 - round)} پاسخ داد. برای دیدن پاسخ و ادامهٔ گفتگو، تیکت را باز کنید.`,
  },
  {
    projectName: "abstinence",
    node: round,
    title: "کارنامهٔ امروز چله را پر کنید",
    message: `روز ${persian(round * 9)} از چلهٔ شماست و هنوز به خودتان نمره نداده‌اید.`,
  },
  {
    projectName: "notification",
    node: null,
    title: `نسخهٔ ${persian(7 - round)} برنامه آماده است`,
    message:
      "در این نسخه جستجوی قرآن سریع‌تر شده، پخش صوت در پس‌زمینه ادامه پیدا می‌کند و چند اشکال در نمایش تقویم برطرف شده است.",
  },
  {
    projectName: "competition",
    node: null,
    title: "مسابقهٔ تازه آغاز شد",
    message: `مسابقهٔ کتاب‌خوانی شمارهٔ ${persian(15 - round)} تا پایان هفته باز است و به ده نفر به قید قرعه هدیه داده می‌شود.`,
  },
  {
    projectName: "idea",
    node: 40 + round,
    title: "ایدهٔ شما منتشر شد",
    message: "ایدهٔ شما بررسی و منتشر شد. از این پس دیگران می‌توانند آن را ببینند و دربارهٔ آن نظر بدهند.",
  },
  {
    projectName: "doubt",
    node: 150 + round,
    title: "به پرسش شما پاسخ داده شد",
    message: "کارشناسان پاسخ پرسش شما را نوشته‌اند.",
  },
  {
    projectName: "idea",
    node: null,
    title: "ایده‌های خود را کامل کنید",
    message: "یک یا چند ایدهٔ شما هنوز پیش‌نویس است و تا کامل نشود، بررسی نمی‌شود.",
  },
  {
    projectName: "doubt",
    node: null,
    title: "پرسش‌های شما در صف بررسی است",
    message: "به‌خاطر زیاد بودن پرسش‌ها، پاسخ این هفته کمی دیرتر از همیشه می‌رسد. از شکیبایی شما سپاسگزاریم.",
  },
];

const persian = (value: number): string => value.toLocaleString("fa-IR", { useGrouping: false });
