import { type ReactNode, useEffect, useRef } from "react";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { relativeTimeText } from "../../../dates/relative_time_text";
import { latinLang } from "../../../l10n/latin_lang";
import { text } from "../../../l10n/texts";
import { pickFile } from "../../../platform/files/pick_file";
import { pickPhoto } from "../../../platform/photos/pick_photo";
import { Composer } from "../../../ui/composer/composer";
import { doubleTapEnd } from "../../../ui/controls/double_tap";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Menu, type MenuEntry } from "../../../ui/controls/menu";
import { useSingleRun } from "../../../ui/controls/use_single_run";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { toastRequestFailure } from "../../../ui/feedback/show_request_failure";
import { List, type ListHandle } from "../../../ui/lists/list";
import { formatFileSize } from "../../../ui/media/file_size";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import { useCovered } from "../../../ui/screen/use_covered";
import { useHolderState } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
import type { ConversationFolder } from "../../downloads";
import { MessageFileBubble } from "../../files";
import type { Message } from "../records/ticket";
import styles from "./conversation.module.css";
import type { ConversationHolder } from "./conversation_holder";

interface ConversationProps {
  holder: ConversationHolder;
  /** Decides under which kind files are kept. */
  conversation: ConversationFolder;
  /** Stands above the first message. */
  header?: ReactNode;
}

/** The messages of a conversation, the newest at the foot. */
export function ConversationMessages({ holder, conversation, header }: ConversationProps) {
  const { sent } = useHolderState(holder.draft);
  const { status } = useHolderState(holder.thread);
  const page = useRef<HTMLDivElement>(null);
  const list = useRef<ListHandle>(null);
  const sentCount = useRef(sent.length);
  // Whoever waits for an answer leaves the app meanwhile.
  useReturn(() => holder.thread.refresh());
  useEffect(() => {
    if (sent.length > sentCount.current) {
      if (list.current) list.current.scrollToEnd("smooth");
      else page.current!.lastElementChild!.scrollIntoView({ block: "end" });
    }
    sentCount.current = sent.length;
  }, [sent]);
  return (
    <div ref={page} className={styles.messages} data-loaded={status === "success"}>
      <div className={styles.thread}>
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
      </div>
      {status !== "success" &&
        sent.map((message) => <MessageRow key={message.id} message={message} conversation={conversation} />)}
    </div>
  );
}

interface MessageRowProps extends Pick<ConversationProps, "conversation"> {
  message: Message;
}

function MessageRow({ message, conversation }: MessageRowProps) {
  const { link, fileName, text: said, createdAt, isOwn, isSeen } = message;
  if (link) {
    const file = { link, fileName, text: said, createdAt, isOwn };
    return <MessageFileBubble message={file} conversation={conversation} />;
  }
  return (
    <article className={styles.bubble} data-own={isOwn}>
      <p className={styles.text}>
        {markLatin(said)}{" "}
        <span className={styles.time}>
          {createdAt && relativeTimeText(createdAt)}
          {isOwn && isSeen && <Icon name="seen" size={14} label="دیده شده" />}
        </span>
      </p>
    </article>
  );
}

interface ComposerProps extends Pick<ConversationProps, "holder"> {
  /** Lets the user look for a file among his sounds alone. */
  offersSounds?: boolean;
}

/** Where a text, a file or a voice is made ready and sent. Back gives whether the user has seen the messages. */
export function ConversationComposer({ holder, offersSounds }: ComposerProps) {
  const { draft, recorder } = holder;
  const route = useRoute<boolean>();
  const { text: written, file, sending } = useHolderState(draft);
  const { isRecording, elapsed } = useHolderState(recorder);
  useHolderState(holder.thread);
  const isUnderWay = sending === "running";
  // While the file is on its way, the field is free for the next message.
  const isHeld = isRecording || (file && !isUnderWay);
  // The microphone and the cross take each other's place, where a double tap would press both.
  const recordOrDrop = useSingleRun(() => {
    if (isRecording) void recorder.cancelVoiceRecording();
    else if (isHeld) draft.hold(undefined);
    else void recorder.startVoiceRecording();
    return doubleTapEnd();
  });
  useCovered(recorder.interrupt);
  useBackGuard(true, () => route.close(holder.thread.state.status === "success"));
  if (holder.ticketId === undefined) return null;

  const send = async () => {
    const failure = await holder.send();
    if (failure) toastRequestFailure(failure);
  };
  const cancel = () => {
    draft.cancel();
    // It may have arrived already.
    void holder.thread.refresh();
  };
  const attach = async (pick: Promise<File | undefined>) => draft.hold(await pick);
  const sounds: MenuEntry = {
    label: text("audio"),
    icon: "sound",
    onSelect: () => attach(pickFile(["audio/*"])),
  };

  const chosen = file && (
    <span className={styles.file}>
      <span className={styles.name} lang={latinLang(file.name)}>
        {markLatin(file.name)}
      </span>
      <span className={styles.size}>{formatFileSize(file.size)}</span>
    </span>
  );
  const held = isHeld && (
    <span className={styles.held}>
      {isRecording ? (
        <>
          <Icon name="voice" size={20} color="var(--error-red)" />
          <span className={styles.clock}>{formatDurationClockText(elapsed, true)}</span>
        </>
      ) : (
        chosen
      )}
      <IconButton
        icon="cross"
        size={22}
        label={text(isRecording ? "cancel" : "delete")}
        onPress={recordOrDrop}
      />
    </span>
  );
  return (
    <Composer
      text={written}
      onChange={(changed) => draft.write(changed)}
      sending={sending}
      onSend={send}
      held={held || undefined}
      firstTool={
        <Menu
          icon="paper_clip"
          label={text("attach_file")}
          entries={[
            { label: text("camera"), icon: "camera", onSelect: () => attach(pickPhoto("camera")) },
            { label: text("gallery"), icon: "image", onSelect: () => attach(pickPhoto("gallery")) },
            ...(offersSounds ? [sounds] : []),
            { label: text("files_content"), icon: "file", onSelect: () => attach(pickFile()) },
          ]}
        />
      }
      tools={
        !held &&
        !isUnderWay && (
          <IconButton icon="voice" size={24} label={text("record_audio")} onPress={recordOrDrop} />
        )
      }
    >
      {isUnderWay && chosen && (
        <div className={styles.underWay}>
          {chosen}
          <IconButton icon="cross" size={22} label={text("cancel")} onPress={cancel} />
        </div>
      )}
    </Composer>
  );
}
