/** The `ref` of a message that comes while the user writes: the keyboard may leave no room for it below the field. */
export function scrollToMessage(message: HTMLElement | null): void {
  message?.scrollIntoView({ block: "nearest" });
}
