/**
 * The `lang` of what may stand in Latin letters alone, such as an address, a file's name or a code. The app's own font
 * draws every digit in Persian, also among these; an element with this `lang` has another one.
 */
export const latinLang = (text: string): "en" | undefined =>
  /[a-z]/i.test(text) && !/\p{Script=Arabic}/u.test(text) ? "en" : undefined;
