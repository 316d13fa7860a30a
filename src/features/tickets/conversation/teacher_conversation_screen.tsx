import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Avatar } from "../../../ui/media/avatar";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { loadTeacherChat } from "../ticket_repository";
import { ConversationComposer, ConversationMessages } from "./conversation";
import { ConversationHolder } from "./conversation_holder";
import styles from "./conversation_screens.module.css";

export interface TeacherConversationArguments {
  readonly sessionId: number;
  readonly teacher: { readonly id: number; readonly name: string; readonly avatar?: string };
}

/** The user's messages with the teacher of a course's session. */
export function TeacherConversationScreen({
  args: { sessionId, teacher },
}: {
  args: TeacherConversationArguments;
}) {
  const holder = useHolder(
    () =>
      new ConversationHolder(`session ${sessionId} teacher ${teacher.id}`, (signal) =>
        loadTeacherChat(sessionId, teacher.id, signal),
      ),
  );
  return (
    <Screen
      title={text("communicate_with_teacher")}
      actions={<HomeMenu />}
      footer={<ConversationComposer holder={holder} offersSounds />}
    >
      <div className={styles.page}>
        <div className={styles.head}>
          <div className={styles.partner}>
            <Avatar src={teacher.avatar} size={40} />
            <span className={styles.name}>{markLatin(teacher.name)}</span>
          </div>
        </div>
        <div className={styles.messages}>
          <ConversationMessages holder={holder} conversation="Cource/Messages" />
        </div>
      </div>
    </Screen>
  );
}
