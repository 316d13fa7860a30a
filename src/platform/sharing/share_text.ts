import { copyText } from "./copy_text";

interface SharedText {
  readonly title?: string;
  readonly text: string;
}

/** How a share ended: "copied" where the browser has no share sheet, or refuses it so long after a tap. */
type ShareOutcome = "shared" | "dismissed" | "copied" | "failed";

export async function shareText(shared: SharedText): Promise<ShareOutcome> {
  try {
    await navigator.share(shared);
    return "shared";
  } catch (error) {
    if (error instanceof DOMException && error.name === "AbortError") return "dismissed";
  }
  return (await copyText(shared.text)) ? "copied" : "failed";
}
