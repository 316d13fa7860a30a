import type { Hono } from "hono";
import type { Broker } from "./broker";
import { addAbstinenceRoutes } from "./features/abstinence";
import { addAccountRoutes } from "./features/account";
import { addApplicationRoutes } from "./features/application";
import { addAzanRoutes } from "./features/azan";
import { addBookRoutes } from "./features/books";
import { addCalendarRoutes } from "./features/calendar";
import { addCampaignRoutes } from "./features/campaigns";
import { addCommentRoutes } from "./features/comments";
import { addCompetitionRoutes } from "./features/competitions";
import { addContentRoutes } from "./features/content";
import { addCourseRoutes } from "./features/courses";
import { addDoubtRoutes } from "./features/doubts";
import { addExamRoutes } from "./features/exams";
import { addFileRoutes } from "./features/files";
import { addHomeRoutes } from "./features/home";
import { addIdeaRoutes } from "./features/ideas";
import { addMarkRoutes } from "./features/marks";
import { addNoteRoutes } from "./features/notes";
import { addNotificationRoutes } from "./features/notifications";
import { addOrganisationRoutes } from "./features/organisations";
import { addPaymentRoutes } from "./features/payments";
import { addPlaceRoutes } from "./features/places";
import { addPrayerBookRoutes } from "./features/prayer_books";
import { addQuranRoutes } from "./features/quran";
import { addQuranCompletionRoutes } from "./features/quran_completion";
import { addSampleFileRoutes } from "./features/sample_files";
import { addSearchRoutes } from "./features/search";
import { addTicketRoutes } from "./features/tickets";
import { addViewRoutes } from "./features/views";
import { StandIn } from "./stand_in";

/** One file in `features/` and one line here for each feature. */
const features = [
  addAbstinenceRoutes,
  addAccountRoutes,
  addApplicationRoutes,
  addAzanRoutes,
  addBookRoutes,
  addCalendarRoutes,
  addCampaignRoutes,
  addCommentRoutes,
  addCompetitionRoutes,
  addContentRoutes,
  addCourseRoutes,
  addDoubtRoutes,
  addExamRoutes,
  addFileRoutes,
  addHomeRoutes,
  addIdeaRoutes,
  addMarkRoutes,
  addNoteRoutes,
  addNotificationRoutes,
  addOrganisationRoutes,
  addPaymentRoutes,
  addPlaceRoutes,
  addPrayerBookRoutes,
  addQuranRoutes,
  addSampleFileRoutes,
  addQuranCompletionRoutes,
  addSearchRoutes,
  addTicketRoutes,
  addViewRoutes,
];

/**
 * A stand-in of the REST service, for trying and testing the app. Its state lies in memory, and its sign-in code
 * is always 12345.
 */
export function createService(broker?: Broker): Hono {
  const standIn = new StandIn(broker);
  for (const addRoutes of features) addRoutes(standIn);
  return standIn.app;
}
