/**
 * A way to what only an installed phone app has: widgets and shortcuts on the phone's home screen. A browser has
 * neither, so nothing answers here until a host of the app hands in its own answers.
 */
class PhoneChannel {
  #answer: ((method: string, values?: object) => unknown) | undefined;

  get isAnswered(): boolean {
    return this.#answer !== undefined;
  }

  invoke(method: string, values?: object): Promise<unknown> {
    return Promise.resolve().then(() => this.#answer?.(method, values));
  }

  answerWith(answer: (method: string, values?: object) => unknown): void {
    this.#answer = answer;
  }
}

export const widgetChannel = new PhoneChannel();
export const shortcutChannel = new PhoneChannel();
