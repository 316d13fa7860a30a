import { copyText } from "./copy_text";

interface SharedText {
  readonly title?: string;
  readonly text: string;
}

/** How a share ended: "copied" where the browser has no share sheet and the text went to the clipboard. */
type ShareOutcome = "shared" | "dismissed" | "copied" | "failed";

export async function shareText(shared: SharedText): Promise<ShareOutcome> {
  if (!navigator.share) return (await copyText(shared.text)) ? "copied" : "failed";
  try {
    await navigator.share(shared);
    return "shared";
  } catch (error) {
    return error instanceof DOMException && error.name === "AbortError" ? "dismissed" : "failed";
  }
}
