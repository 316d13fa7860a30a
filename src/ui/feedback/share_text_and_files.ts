import { text } from "../../l10n/texts";
import { shareText } from "../../platform/sharing/share_text";
import { showToastMessage } from "./toast";

interface Shared {
  readonly title?: string;
  readonly body?: string;
  readonly link?: string;
}

/** Hands a text, a link or both to the phone's share sheet. Where there is none, they are copied. */
export async function shareTextAndFiles({ title, body, link }: Shared): Promise<void> {
  const outcome = await shareText({ title, text: [body, link].filter(Boolean).join("\n") });
  if (outcome === "copied") showToastMessage("متن کپی شد.");
  if (outcome === "failed") showToastMessage(text("unknown_error"), 3000);
}
