import { type ReactNode, useEffect, useRef } from "react";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { relativeTimeText } from "../../../dates/relative_time_text";
import { text } from "../../../l10n/texts";
import { pickFile } from "../../../platform/files/pick_file";
import { pickPhoto } from "../../../platform/photos/pick_photo";
import { Composer } from "../../../ui/composer/composer";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Menu } from "../../../ui/controls/menu";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { List, type ListHandle } from "../../../ui/lists/list";
import { formatFileSize } from "../../../ui/media/file_size";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { MessageFileBubble } from "../../downloads";
import { VoiceRecorderController } from "../../media";
import type { Message } from "../records/ticket";
import styles from "./conversation.module.css";
import type { ConversationHolder } from "./conversation_holder";

interface ConversationProps {
  holder: ConversationHolder;
  /** Decides under which kind files are kept. */
  conversation: "Ticket" | "Organization" | "Cource/Messages";
  /** Stands above the first message. */
  header?: ReactNode;
}

/** The messages of a conversation, the newest at the foot. */
export function ConversationMessages({ holder, conversation, header }: ConversationProps) {
  const { sent } = useHolderState(holder);
  const list = useRef<ListHandle>(null);
  useEffect(() => {
    if (sent.length > 0) list.current?.scrollToItem(Number.MAX_SAFE_INTEGER, "smooth");
  }, [sent]);
  return (
    <LoadedView holder={holder.thread}>
      {(thread) => {
        const messages = holder.join(thread);
        if (messages.length === 0) {
          return (
            <>
              {header}
              <EmptyView message={text("not_messages")} icon="message" />
            </>
          );
        }
        return (
          <List
            tabIndex={0}
            ref={list}
            items={messages}
            itemKey={({ id }) => id}
            renderItem={(message) => <MessageRow message={message} conversation={conversation} />}
            fromEnd
            gap={5}
            inset={22}
            rowHeight={70}
            header={header}
            footer={<div className={styles.end} />}
          />
        );
      }}
    </LoadedView>
  );
}

interface MessageRowProps extends Pick<ConversationProps, "conversation"> {
  message: Message;
}

function MessageRow({ message, conversation }: MessageRowProps) {
  const { link, text: said, createdAt, isOwn, isSeen } = message;
  if (link) {
    const { fileName } = message;
    return <MessageFileBubble message={{ link, fileName, createdAt, isOwn }} conversation={conversation} />;
  }
  return (
    <article className={styles.bubble} data-own={isOwn}>
      <p className={styles.text}>{said}</p>
      <span className={styles.time}>
        {createdAt && relativeTimeText(createdAt)}
        {isOwn && isSeen && <Icon name="seen" size={14} label="دیده شده" />}
      </span>
    </article>
  );
}

/** Where a text, a file or a voice is made ready and sent. */
export function ConversationComposer({ holder }: { holder: ConversationHolder }) {
  const { draft, file, sending } = useHolderState(holder);
  useHolderState(holder.thread);
  const recorder = useHolder(() => new VoiceRecorderController());
  const { status, elapsed } = useHolderState(recorder);
  const isRecording = status !== "stopped";
  if (holder.ticketId === undefined) return null;

  const send = async () => {
    // Once it is stopped, a recording waits like any other file, so that a failure does not lose it.
    if (isRecording) holder.hold(await recorder.stopVoiceRecording());
    const failure = await holder.send();
    if (failure) showToastMessage(failure, 3000);
  };
  const attach = async (pick: Promise<File | undefined>) => holder.hold(await pick);

  const held = isRecording ? (
    <span className={styles.held}>
      <Icon name="voice" size={20} color="var(--error-red)" />
      <span className={styles.clock}>{formatDurationClockText(elapsed, true)}</span>
      <IconButton
        icon="cross"
        size={22}
        label={text("cancel")}
        onPress={() => recorder.stopVoiceRecording()}
      />
    </span>
  ) : (
    file && (
      <span className={styles.held}>
        <span className={styles.file}>
          <span className={styles.name}>{file.name}</span>
          <span className={styles.size}>{formatFileSize(file.size)}</span>
        </span>
        <IconButton
          icon="cross"
          size={22}
          label={text("delete")}
          disabled={sending === "running"}
          onPress={() => holder.hold(undefined)}
        />
      </span>
    )
  );
  return (
    <Composer
      text={draft}
      onChange={(changed) => holder.write(changed)}
      sending={sending}
      onSend={send}
      held={held}
      firstTool={
        <Menu
          icon="paper_clip"
          label={text("attach_file")}
          entries={[
            { label: text("camera"), icon: "camera", onSelect: () => attach(pickPhoto("camera")) },
            { label: text("gallery"), icon: "image", onSelect: () => attach(pickPhoto("gallery")) },
            { label: text("files_content"), icon: "file", onSelect: () => attach(pickFile()) },
          ]}
        />
      }
      tools={
        !held && (
          <IconButton
            icon="voice"
            size={24}
            label={text("record_audio")}
            onPress={() => recorder.startVoiceRecording()}
          />
        )
      }
    />
  );
}
