/** `page.html?quran` runs quran_page.tsx. */
const pages = import.meta.glob(["./*_page.{ts,tsx}", "!./empty_page.tsx"]);
const name = location.search.slice(1);
await (pages[`./${name}_page.tsx`] ?? pages[`./${name}_page.ts`])!();
// Set only once the page module and its top-level awaits have finished.
document.documentElement.dataset.ready = "";
