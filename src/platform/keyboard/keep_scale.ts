/**
 * An iPhone enlarges the page around a field with small letters and leaves it so. This keeps it from that; two fingers
 * enlarge the page all the same, which they couldn't on other phones.
 */
export function keepScale(): void {
  const isIphone = CSS.supports("-webkit-touch-callout", "none");
  const view = document.querySelector<HTMLMetaElement>("meta[name=viewport]")!;
  if (isIphone) view.content += ", maximum-scale=1";
}
