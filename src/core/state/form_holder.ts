import type { LoadState } from "./load_state";
import { runRequest } from "./run_request";
import { StateHolder } from "./state_holder";

/** What is wrong with the entries of a form, each in a sentence for the user. */
export type FormErrors<Form> = { readonly [Entry in keyof Form]?: string };

interface FormState<Form, Result> {
  readonly form: Form;
  readonly errors: FormErrors<Form>;
  readonly submission: LoadState<Result>;
}

/** The logic of a form: what stands in it, what is wrong with that, and what became of sending it. */
export abstract class FormHolder<Form extends object, Result> extends StateHolder<FormState<Form, Result>> {
  constructor(form: Form) {
    super({ form, errors: {}, submission: { status: "initial" } });
  }

  /** Everything that is wrong with the form, in the moment when it is to be sent. */
  protected abstract findErrors(form: Form): FormErrors<Form>;

  protected abstract send(form: Form): Promise<Result>;

  /** For forms that do more around the sending. */
  protected deliver(form: Form): Promise<Result> {
    return this.send(form);
  }

  /** Takes what the user has entered. An error goes with the entry that it was about. */
  change(entries: Partial<Form>): void {
    const errors = Object.entries(this.state.errors).filter(([name]) => !(name in entries));
    const form = { ...this.state.form, ...entries };
    this.emit({ ...this.state, form, errors: Object.fromEntries(errors) as FormErrors<Form> });
  }

  /** Sends the form, once at a time. Gives nothing when an entry is wrong or the request failed. */
  async submit(): Promise<Result | undefined> {
    if (this.state.submission.status === "loading") return undefined;
    const { form } = this.state;
    const errors = this.findErrors(form);
    this.emit({ ...this.state, errors });
    if (Object.values(errors).some(Boolean)) return undefined;
    const end = await runRequest(
      () => this.deliver(form),
      (submission) => this.emit({ ...this.state, submission }),
    );
    return end.status === "success" ? end.data : undefined;
  }
}
