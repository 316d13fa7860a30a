import { useEffect } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { pickFile } from "../../../platform/files/pick_file";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useErrorDialog } from "../../../ui/feedback/use_request_dialogs";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import formStyles from "../../../ui/inputs/form_page.module.css";
import { Select } from "../../../ui/inputs/select";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ContactBanner } from "../contact_banner";
import type { TicketSummary } from "../records/ticket";
import { loadActiveTicketGroups } from "../ticket_repository";
import { NewTicketHolder } from "./new_ticket_holder";
import styles from "./new_ticket_screen.module.css";

const largestImage = 5 * 1024 ** 2;

/** Writes to the support. It closes with the new ticket. */
export function NewTicketScreen() {
  const route = useRoute<TicketSummary>();
  const holder = useHolder(() => new NewTicketHolder());
  const groups = useHolder(() => new RequestHolder(loadActiveTicketGroups));
  useEffect(() => void groups.load(), [groups]);
  const field = useFields(holder);
  const { form, submission } = useHolderState(holder);
  useErrorDialog(submission);

  const send = async () => {
    const ticket = await holder.submit();
    if (ticket) route.close(ticket);
  };
  const attach = async () => {
    const file = await pickFile();
    if (file && /\.(bmp|png|jpe?g)$/i.test(file.name) && file.size > largestImage) {
      showToastMessage(`${text("image_size_limit")} 5 ${text("image_size_limit_mb")}`, 5000);
    } else if (file) holder.change({ file });
  };
  return (
    <Screen actions={<HomeMenu />}>
      <div className={formStyles.page}>
        <ContactBanner title={text("contactUs")} />
        <section className={formStyles.card}>
          <h2 className={formStyles.heading}>
            <Icon name="folder" size={25} color="var(--accent-teal)" />
            {text("sendFeedback")}
          </h2>
          <Text align="justify">{text("ticketFirstTitle")}</Text>
          <Text weight={700} color="title" align="justify">
            {text("ticketSecondTitle")}
          </Text>
          <GroupField groups={groups} {...field("groupId")} />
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
          <div className={styles.attachment}>
            <Pressable className={styles.attach} radius={15} onPress={attach}>
              <Icon name="paper_clip" size={20} color="var(--accent-teal)" />
              <span className={styles.name}>{form.file?.name ?? text("attachImageFile")}</span>
            </Pressable>
            {form.file && (
              <Pressable aria-label={text("delete")} onPress={() => holder.change({ file: undefined })}>
                <Icon name="close" size={16} color="var(--error-red)" />
              </Pressable>
            )}
          </div>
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

interface GroupFieldProps {
  groups: RequestHolder<{ id: number; name: string }[]>;
  value: number | undefined;
  error: string | undefined;
  onChange: (groupId: number) => void;
}

function GroupField({ groups, ...field }: GroupFieldProps) {
  const state = useHolderState(groups);
  const found = state.status === "success" ? state.data : [];
  return (
    <Select
      {...field}
      label={text("selectSubject")}
      icon="folder"
      options={found.map(({ id, name }) => ({ value: id, label: name }))}
      busy={state.status === "loading"}
      emptyText={state.status === "error" ? state.message : undefined}
      onRefresh={state.status === "error" ? () => groups.load() : undefined}
    />
  );
}
