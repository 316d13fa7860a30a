import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { submitForm } from "../../../ui/feedback/submit_form";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { FileField } from "../../../ui/inputs/file_field";
import styles from "../../../ui/inputs/form_page.module.css";
import { LoadedSelect } from "../../../ui/inputs/loaded_select";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { listIdeaCategories } from "../data/idea_repository";
import { IdeaBanner } from "../idea_banner";
import type { OwnIdea } from "../records/own_idea";
import { IdeaFormHolder } from "./idea_form_holder";

/** What the service takes with an idea. */
const fileEndings =
  ".pdf .doc .docx .jpg .jpeg .png .mp3 .wav .aac .flac .ogg .mp4 .avi .mov .mkv .wmv .xls .xlsx".split(" ");

/** Sends a new idea, or changes one that the user has sent. */
export function IdeaFormScreen({ args: idea }: { args?: OwnIdea }) {
  const route = useRoute<OwnIdea | true>();
  const holder = useHolder(() => new IdeaFormHolder(idea));
  const categories = useHolder(() => new RequestHolder(listIdeaCategories));
  const { submission } = useHolderState(holder);
  const field = useFields(holder);
  useRequestDialogs(submission);

  const send = async () => {
    const sent = await submitForm(holder, route);
    const { file: missing } = holder.state.errors;
    if (missing) showToastMessage(missing);
    if (!sent) return;
    showToastMessage(text(idea ? "edit_idea_success" : "idea_sent_successfully"));
    route.close(sent);
  };
  return (
    <Screen actions={<HomeMenu />}>
      <div className={styles.page}>
        {!idea && <IdeaBanner title={text("submit_idea")} />}
        <section className={styles.card}>
          <Heading icon="folder">{text(idea ? "edit_submitted_idea" : "submit_your_ideas")}</Heading>
          <Text align="justify">{text("submission_notice")}</Text>
          <LoadedSelect
            {...field("categoryId")}
            label={text("select_category")}
            icon="folder"
            options={categories}
          />
          <TextField label={text("your_idea_title")} {...field("title")} />
          <TextField label={text("your_idea_description")} lines={5} maxLines={8} {...field("description")} />
          <FileField
            label={text("attach_image_file")}
            fileName={holder.fileName}
            endings={fileEndings}
            onPick={(file) => holder.change({ file })}
            onRemove={() => holder.removeFile()}
          />
        </section>
        <GradientButton
          label={text(idea ? "save" : "submit_idea")}
          fontSize={15}
          busy={submission.status === "loading"}
          onPress={send}
        />
      </div>
    </Screen>
  );
}
