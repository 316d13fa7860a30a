import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { submitForm } from "../../../ui/feedback/submit_form";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import styles from "../../../ui/inputs/form_page.module.css";
import { LoadedSelect } from "../../../ui/inputs/loaded_select";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { listDoubtCategories } from "../data/doubt_repository";
import { DoubtBanner } from "../doubt_banner";
import { AskDoubtHolder } from "./ask_doubt_holder";

/** Sends a question to the experts. */
export function AskDoubtScreen() {
  const route = useRoute();
  const holder = useHolder(() => new AskDoubtHolder());
  const categories = useHolder(() => new RequestHolder(listDoubtCategories));
  const { submission } = useHolderState(holder);
  const field = useFields(holder);
  useRequestDialogs(submission);

  const send = async () => {
    if (!(await submitForm(holder, route))) return;
    await showAppDialog<void>(
      () => <NoticeDialog message={text("doubt_created_successfully")} allowBack={false} />,
      { dismissible: false },
    ).closed;
    route.close();
  };
  return (
    <Screen actions={<HomeMenu />}>
      <div className={styles.page}>
        <DoubtBanner title={text("create_doubts")} />
        <section className={styles.card}>
          <Heading icon="folder">{text("submit_your_question")}</Heading>
          <Text align="justify">{text("submit_question_notice")}</Text>
          <LoadedSelect
            {...field("categoryId")}
            label={text("select_category_second")}
            icon="folder"
            options={categories}
          />
          <TextField label={text("description")} lines={5} maxLines={16} {...field("question")} />
        </section>
        <GradientButton
          label={text("send")}
          fontSize={15}
          busy={submission.status === "loading"}
          onPress={send}
        />
      </div>
    </Screen>
  );
}
