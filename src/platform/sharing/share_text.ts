interface SharedText {
  readonly title?: string;
  readonly text: string;
}

/** How a share ended: "copied" where the browser has no share sheet and the text went to the clipboard. */
type ShareOutcome = "shared" | "dismissed" | "copied" | "failed";

export async function shareText(shared: SharedText): Promise<ShareOutcome> {
  try {
    if (navigator.share) {
      await navigator.share(shared);
      return "shared";
    }
    await navigator.clipboard.writeText(shared.text);
    return "copied";
  } catch (error) {
    return error instanceof DOMException && error.name === "AbortError" ? "dismissed" : "failed";
  }
}
