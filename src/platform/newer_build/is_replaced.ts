/** Whether the server has another build by now than the one that runs in this window. */
export async function isReplaced(): Promise<boolean> {
  try {
    const answer = await fetch("/index.html", { cache: "no-store" });
    const served = scriptsOf(new DOMParser().parseFromString(await answer.text(), "text/html"));
    return served !== "" && served !== scriptsOf(document);
  } catch {
    return false;
  }
}

/** Their names change with what is in them. */
const scriptsOf = (page: Document) =>
  Array.from(page.querySelectorAll("script[type=module]"), (script) => script.getAttribute("src")).join();
