import { fileNameInLink } from "../../../core/links/file_name_in_link";
import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import type { FormErrors } from "../../../core/state/form_holder";
import { text } from "../../../l10n/texts";
import { addIdea, editOwnIdea } from "../data/own_idea_repository";
import type { OwnIdea } from "../records/own_idea";

interface IdeaForm {
  readonly categoryId: number | undefined;
  readonly title: string;
  readonly description: string;
  /** Picked now; it takes the place of the stored one. */
  readonly file: File | undefined;
  readonly deletesStoredFile: boolean;
}

/** A new idea, or one that the user has sent and changes. It gives the changed one. */
export class IdeaFormHolder extends DraftedFormHolder<IdeaForm, OwnIdea | true> {
  #idea: OwnIdea | undefined;

  constructor(idea?: OwnIdea) {
    super(idea ? `idea ${idea.id}` : "idea", formOf(idea));
    this.#idea = idea;
  }

  /** Of the file that the idea has when it is sent now. */
  get fileName(): string | undefined {
    const { file, deletesStoredFile } = this.state.form;
    if (file) return file.name;
    return deletesStoredFile ? undefined : this.#idea?.path && fileNameInLink(this.#idea.path);
  }

  /** Takes back the file that was just picked, or deletes the stored one. */
  removeFile(): void {
    this.change(this.state.form.file ? { file: undefined } : { deletesStoredFile: true });
  }

  /** One thing after the other: first the texts, then the category, then whether there is any content. */
  protected override findErrors({ categoryId, title, description }: IdeaForm): FormErrors<IdeaForm> {
    const errors = { title: findTitleError(title), description: findDescriptionError(description) };
    if (errors.title || errors.description) return errors;
    if (categoryId === undefined)
      return { categoryId: text(this.#idea ? "ticketSubjectError" : "category_error") };
    const isEmpty = !description.trim() && this.fileName === undefined;
    return { file: isEmpty ? text("fill_description_or_file") : undefined };
  }

  protected override async send({ categoryId, deletesStoredFile, ...form }: IdeaForm) {
    const entries = { ...form, categoryId: categoryId! };
    if (this.#idea) return editOwnIdea(this.#idea.id, entries, deletesStoredFile);
    await addIdea(entries);
    return true;
  }

  /** Who has opened the form again while his last changes went out goes on from what was saved. */
  protected override untouchedAfter(_sent: IdeaForm, result: OwnIdea | true): IdeaForm {
    if (result !== true) this.#idea = result;
    return formOf(this.#idea);
  }

  /** Who goes back from a sent idea leaves what he has changed in it. */
  override close(): void {
    if (this.#idea && this.state.submission.status !== "loading") this.reset();
    super.close();
  }
}

const formOf = (idea: OwnIdea | undefined): IdeaForm => ({
  categoryId: idea?.categoryId,
  title: idea?.title ?? "",
  description: idea?.description ?? "",
  file: undefined,
  deletesStoredFile: false,
});

function findTitleError(title: string): string | undefined {
  if (!title.trim()) return text("title_required");
  if (title.length < 3) return text("title_invalid");
  return title.length > 255 ? text("title_too_long") : undefined;
}

const findDescriptionError = (description: string): string | undefined =>
  description.trim() && description.length < 5 ? text("description_too_short") : undefined;
