import { ApiError } from "../../../core/api/api_error";
import { pushScreenRoute, returnToFirstScreen } from "../../../core/navigation/navigation";
import type { Route } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import { openSecureLink } from "../../../ui/feedback/open_secure_link";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { untilOnTop } from "../../../ui/screen/until_on_top";
import { type CourseChoice, type CoursePayment, CourseRepository } from "../course_repository";
import { type Notice, showNotice } from "../show_notice";

/**
 * Registers the user for a course: opens the page on which it is paid, which then leads back to the app. Where there
 * is nothing to pay, he takes part at once. Tells whether he may come to take part without the app hearing of it: on
 * that page, or by a request whose answer got lost.
 */
export async function payForCourse(route: Route, courseId: number, choice?: CourseChoice): Promise<boolean> {
  const repository = new CourseRepository();
  const askForPayment = async (): Promise<CoursePayment> => {
    // He may have paid, and come back without a connection or to a page that has begun anew.
    if (await repository.isMyCourse(courseId)) return { price: 0 };
    return repository.addInvoice(courseId, choice);
  };
  const sent = await sendCovered(askForPayment, {
    message: text("creating_factor_course"),
    onFailure: showRefusal,
  });
  if (!sent) return true;
  const { page, price } = sent.answer;
  if (page === undefined && price <= 0) {
    if (await untilOnTop(route)) openMyCourse();
    return false;
  }
  const isOpen = openSecureLink(page, text("pay_register"));
  if (!isOpen) showToastMessage(text("invalid_link"), 3000);
  return isOpen;
}

/** In place of the pages that led to the registration. */
export function openMyCourse(): void {
  returnToFirstScreen();
  void pushScreenRoute("MyCourseScreen");
}

const refusals: Readonly<Record<number, Notice>> = {
  6504: {
    icon: "cross_circle",
    title: "registration_closed",
    body: "registration_closed_description",
    scheme: "red",
  },
  6011: {
    icon: "green_profile",
    title: "capacity_full",
    body: "course_capacity_full_description",
    scheme: "red",
  },
  6010: {
    icon: "creative",
    title: "prerequisite_not_met",
    body: "complete_basic_course_for_advanced",
    scheme: "green",
  },
};

function showRefusal(error: unknown): void {
  const refusal = error instanceof ApiError ? refusals[error.id ?? 0] : undefined;
  if (refusal) showNotice(refusal);
  else showFailure(error);
}
