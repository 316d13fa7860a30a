import { handleGlobalException } from "../logging/handle_global_exception";
import {
  isSecretForm,
  loadFormDraft,
  onDraftChangedElsewhere,
  readFormDraft,
  storeFormDraft,
} from "../session/form_drafts";
import { FormHolder } from "./form_holder";
import { runRequest } from "./run_request";

/** Forms that are being sent, by their names: whoever comes back to one meanwhile must not send it again. */
const underWay = new Map<string, { readonly sent: object; readonly sending: Promise<unknown> }>();

/**
 * A form that keeps what its user writes and attaches until it is sent: it stands there again when he comes back, also
 * after the phone has ended the app.
 */
export abstract class DraftedFormHolder<Form extends object, Result> extends FormHolder<Form, Result> {
  readonly #name: string | undefined;
  /** What stands in the form as long as the user has written nothing. */
  protected untouched: Form;

  /** The name tells the form from others, and without one it keeps nothing; `untouched` is what stands in it at first. */
  constructor(name: string | undefined, untouched: Form) {
    super({ ...untouched, ...(name && readFormDraft(name)) });
    this.#name = name;
    this.untouched = untouched;
    const earlier = name && underWay.get(name);
    if (earlier) void this.#follow(earlier.sent as Form, earlier.sending as Promise<Result>);
    else if (name) this.#loadFiles(name).catch(handleGlobalException);
    // The user's data do no harm when they go out twice.
    if (!name || isSecretForm(name)) return;
    this.atClose(onDraftChangedElsewhere(() => this.#readAgain(name).catch(handleGlobalException)));
  }

  /** Whether there is anything that the user has written and not sent. */
  get isTouched(): boolean {
    return Object.keys(this.changesIn(this.state.form)).length > 0;
  }

  /** The entries that the user has changed. */
  protected changesIn(form: Form): Partial<Form> {
    return findChanges(this.untouched, form);
  }

  /** What is kept of the form: by default all that stands in it. */
  protected draftOf(form: Form): Partial<Form> {
    return form;
  }

  /** What stands in the form at first once this has been sent. By default it is there for the next one. */
  protected untouchedAfter(_sent: Form, _result: Result): Form {
    return this.untouched;
  }

  override change(entries: Partial<Form>): void {
    super.change(entries);
    this.#store();
  }

  /** Throws away what the user has written, and what an earlier version of the app has kept beside it. */
  reset(): void {
    const kept = Object.keys(this.state.form).map((entry) => [entry, undefined]);
    this.change({ ...Object.fromEntries(kept), ...this.untouched });
  }

  protected override deliver(form: Form): Promise<Result> {
    const name = this.#name;
    const sending = this.send(form)
      .then((result) => {
        if (result === undefined) return result;
        this.untouched = this.untouchedAfter(form, result);
        // What was written after that has not been sent.
        this.#store(this.state.form !== form && this.isTouched);
        return result;
      })
      .finally(() => name && underWay.delete(name));
    if (name) underWay.set(name, { sent: form, sending });
    return sending;
  }

  /** Brings the files that an earlier start of the app has left. What the user has changed meanwhile stays. */
  async #loadFiles(name: string): Promise<void> {
    const draft = Object.entries(await loadFormDraft(name)) as [keyof Form, unknown][];
    const files = draft.filter(([entry, value]) => value instanceof File && !this.state.form[entry]);
    if (files.length > 0) super.change(Object.fromEntries(files) as Partial<Form>);
  }

  /** What another window has sent must not go out from here again, nor what it has written be lost. */
  async #readAgain(name: string): Promise<void> {
    const { form } = this.state;
    const draft = (await loadFormDraft(name)) as Partial<Form>;
    if (this.state.form !== form || this.state.submission.status === "loading") return;
    const changes = findChanges(form, { ...this.untouched, ...draft });
    if (Object.keys(changes).length > 0) super.change(changes);
  }

  /** Shows what becomes of what was being sent when the user left. */
  async #follow(sent: Form, sending: Promise<Result>): Promise<void> {
    const end = await runRequest(
      () => sending,
      (submission) => this.emit({ ...this.state, submission }),
    );
    if (end.status !== "success" || end.data === undefined) return;
    this.untouched = this.untouchedAfter(sent, end.data);
    const isNext = Object.keys(findChanges(sent, this.state.form)).length > 0;
    this.change(isNext ? {} : this.untouched);
  }

  #store(isWanted = this.isTouched): void {
    const draft = isWanted ? this.draftOf(this.state.form) : undefined;
    // On a full phone it lasts as long as the app is open.
    if (this.#name) storeFormDraft(this.#name, draft).catch(handleGlobalException);
  }
}

/** The entries of a form that are no longer what they were. */
function findChanges<Form extends object>(before: Form, form: Form): Partial<Form> {
  const changes = (Object.entries(form) as [keyof Form, unknown][]).filter(([name, value]) => {
    const former = before[name];
    // One that was stored meanwhile is another object, of a file the same.
    const isSame =
      value instanceof File ? value === former : JSON.stringify(value) === JSON.stringify(former);
    return !isSame;
  });
  return Object.fromEntries(changes) as Partial<Form>;
}
