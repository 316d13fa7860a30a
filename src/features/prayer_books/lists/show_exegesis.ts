import { text } from "../../../l10n/texts";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { showTextDialog } from "../../../ui/reader/show_text_dialog";
import type { PrayerListItem } from "../records/book_part";
import { readExegesis } from "../sources/prayer_texts";

/** Of Nahj al-Balagha, as long as the list that they were asked for from is open. */
const known = new WeakMap<PrayerListItem, string>();

/** Shows what is said about a whole text, or that there is nothing. */
export async function showExegesis(kind: "sahifeh" | "nahjol", item: PrayerListItem): Promise<void> {
  const exegesis = known.get(item) ?? (await askFor(kind, item));
  if (exegesis === undefined) return;
  if (kind === "nahjol") known.set(item, exegesis);
  if (exegesis === "") showToastMessage(text("no_exegesis"));
  else {
    showTextDialog({
      icon: kind === "nahjol" ? "prayer_nahjolbalaghe" : "prayer_sahifeh",
      title: `${text("exegesis")} : ${item.title}`,
      text: exegesis,
      fontSize: 13,
    });
  }
}

async function askFor(kind: "sahifeh" | "nahjol", { id }: PrayerListItem): Promise<string | undefined> {
  const found = await sendCovered((signal) => readExegesis(kind, id, signal), {
    onFailure: toastFailure,
    allowBack: true,
  });
  return found?.answer;
}
