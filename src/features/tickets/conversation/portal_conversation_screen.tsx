import { HomeMenu } from "../../../ui/controls/home_menu";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import { Avatar } from "../../../ui/media/avatar";
import { openTarget } from "../../../ui/screen/open_target";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { loadPortalTicketMessages } from "../ticket_repository";
import { ConversationComposer, ConversationMessages } from "./conversation";
import { ConversationHolder } from "./conversation_holder";
import styles from "./conversation_screens.module.css";

/** What the conversation shows of the organisation. */
export interface PortalConversationArguments {
  readonly id: number;
  readonly name: string;
  readonly image?: string;
  readonly isVerified?: boolean;
  readonly description?: string;
}

/** The user's messages with the staff of an organisation. */
export function PortalConversationScreen({ args: portal }: { args: PortalConversationArguments }) {
  const holder = useHolder(
    () =>
      new ConversationHolder(`portal ${portal.id}`, (signal) => loadPortalTicketMessages(portal.id, signal)),
  );
  return (
    <Screen name={portal.name} actions={<HomeMenu />} footer={<ConversationComposer holder={holder} />}>
      <div className={styles.page}>
        <div className={styles.head}>
          <Pressable
            className={styles.partner}
            radius={20}
            background="var(--card-surface)"
            onPress={() => openTarget({ screen: "PortalPageScreen", values: { id: portal.id } })}
          >
            <Avatar src={portal.image} size={40} verified={portal.isVerified} />
            <span>
              <span className={styles.name}>{markLatin(portal.name)}</span>
              <span className={styles.description}>{portal.description}</span>
            </span>
          </Pressable>
        </div>
        <div className={styles.messages}>
          <ConversationMessages holder={holder} conversation="Organization" />
        </div>
      </div>
    </Screen>
  );
}
