import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { submitForm } from "../../../ui/feedback/submit_form";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useErrorDialog } from "../../../ui/feedback/use_request_dialogs";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { FileField } from "../../../ui/inputs/file_field";
import styles from "../../../ui/inputs/form_page.module.css";
import { LoadedSelect } from "../../../ui/inputs/loaded_select";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ContactBanner } from "../contact_banner";
import type { TicketSummary } from "../records/ticket";
import { loadActiveTicketGroups } from "../ticket_repository";
import { NewTicketHolder } from "./new_ticket_holder";

/** Writes to the support. It closes with the new ticket. */
export function NewTicketScreen() {
  const route = useRoute<TicketSummary>();
  const holder = useHolder(() => new NewTicketHolder());
  const groups = useHolder(() => new RequestHolder(loadActiveTicketGroups));
  const field = useFields(holder);
  const { form, submission } = useHolderState(holder);
  useErrorDialog(submission);

  const send = async () => {
    const ticket = await submitForm(holder, route);
    if (!ticket) return;
    // The user may have left before it had arrived.
    if (route.isOpen) route.close(ticket);
    else showToastMessage(text("message_sent"));
  };
  return (
    <Screen actions={<HomeMenu />}>
      <div className={styles.page}>
        <ContactBanner title={text("contactUs")} />
        <section className={styles.card}>
          <Heading icon="folder">{text("sendFeedback")}</Heading>
          <Text align="justify">{text("ticketFirstTitle")}</Text>
          <Text weight={700} color="title" align="justify">
            {text("ticketSecondTitle")}
          </Text>
          <LoadedSelect {...field("groupId")} label={text("selectSubject")} icon="folder" options={groups} />
          <Text weight={700} color="title">
            {text("priority_ticket")}
          </Text>
          <ChoiceTiles
            label={text("priority_ticket")}
            choices={[
              { value: 3, label: text("low") },
              { value: 2, label: text("medium") },
              { value: 1, label: text("high") },
            ]}
            {...field("priority")}
            height={46}
          />
          <TextField label={text("messageTitle")} {...field("title")} />
          <TextField label={text("messageText")} lines={3} maxLines={8} {...field("message")} />
          <FileField
            label={text("attachImageFile")}
            fileName={form.file?.name}
            onPick={(file) => holder.change({ file })}
            onRemove={() => holder.change({ file: undefined })}
          />
        </section>
        <GradientButton
          label={text("sendMessage")}
          fontSize={15}
          busy={submission.status === "loading"}
          onPress={send}
        />
      </div>
    </Screen>
  );
}
