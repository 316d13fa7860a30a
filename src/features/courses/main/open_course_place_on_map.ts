import { text } from "../../../l10n/texts";
import { openLink } from "../../../platform/links/open_link";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { CourseCity } from "../records/course";

/** Milliseconds in which the phone has put a map in the app's place, if it has one. */
const openingTime = 1000;

export function openCoursePlaceOnMap({ place }: CourseCity): void {
  if (!place) {
    showToastMessage(text("no_coordinates"), 3000);
    return;
  }
  openLink(`geo:${place.latitude},${place.longitude}`);
  setTimeout(() => {
    if (document.hasFocus()) showToastMessage(text("no_location_app"), 3000);
  }, openingTime);
}
