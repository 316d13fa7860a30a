type PrintHook = (message: string) => void;

const printToConsole: PrintHook = (message) => console.debug(message);
let hook = printToConsole;

/** A developer's message. All of them pass through one hook. */
export function debugPrint(message: string): void {
  hook(message);
}

/** Sends the messages elsewhere, or nowhere. Without an argument they go to the console again. */
export function setPrintHook(next: PrintHook = printToConsole): void {
  hook = next;
}
