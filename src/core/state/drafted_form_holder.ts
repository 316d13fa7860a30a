import { handleGlobalException } from "../logging/handle_global_exception";
import { loadFormDraft, readFormDraft, storeFormDraft } from "../session/form_drafts";
import { FormHolder } from "./form_holder";
import { runRequest } from "./run_request";

/** Forms that are being sent, by their names: whoever comes back to one meanwhile must not send it again. */
const underWay = new Map<string, Promise<unknown>>();

/**
 * A form that keeps what its user writes and attaches until it is sent: it stands there again when he comes back, also
 * after the phone has ended the app.
 */
export abstract class DraftedFormHolder<Form extends object, Result> extends FormHolder<Form, Result> {
  readonly #name: string | undefined;
  readonly #untouched: Form;

  /** The name tells the form from others, and without one it keeps nothing; `untouched` is what stands in it at first. */
  constructor(name: string | undefined, untouched: Form) {
    super({ ...untouched, ...(name && readFormDraft(name)) });
    this.#name = name;
    this.#untouched = untouched;
    const sending = name && underWay.get(name);
    if (sending) void this.#follow(sending as Promise<Result>);
    else if (name) this.#loadFiles(name).catch(handleGlobalException);
  }

  /** Whether there is anything that the user has written and not sent. */
  get isTouched(): boolean {
    return (Object.keys(this.#untouched) as (keyof Form)[]).some(
      (entry) => this.state.form[entry] !== this.#untouched[entry],
    );
  }

  override change(entries: Partial<Form>): void {
    super.change(entries);
    this.#store(this.isTouched ? this.state.form : undefined);
  }

  /** Throws away what the user has written. */
  reset(): void {
    this.change(this.#untouched);
  }

  protected override deliver(form: Form): Promise<Result> {
    const name = this.#name;
    const sending = this.send(form)
      .then((result) => {
        // What was written after that has not been sent.
        if (result !== undefined && this.state.form === form) this.#store(undefined);
        return result;
      })
      .finally(() => name && underWay.delete(name));
    if (name) underWay.set(name, sending);
    return sending;
  }

  /** Brings the files that an earlier start of the app has left. What the user has changed meanwhile stays. */
  async #loadFiles(name: string): Promise<void> {
    const draft = Object.entries(await loadFormDraft(name)) as [keyof Form, unknown][];
    const files = draft.filter(([entry, value]) => value instanceof File && !this.state.form[entry]);
    if (files.length > 0) super.change(Object.fromEntries(files) as Partial<Form>);
  }

  /** Shows what becomes of what was being sent when the user left. */
  async #follow(sending: Promise<Result>): Promise<void> {
    const { form } = this.state;
    const end = await runRequest(
      () => sending,
      (submission) => this.emit({ ...this.state, submission }),
    );
    if (end.status !== "success" || end.data === undefined) return;
    this.change(this.state.form === form ? this.#untouched : {});
  }

  #store(form: Form | undefined): void {
    // On a full phone it lasts as long as the app is open.
    if (this.#name) storeFormDraft(this.#name, form).catch(handleGlobalException);
  }
}
