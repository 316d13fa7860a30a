import { type ReactNode, useRef } from "react";
import { text } from "../../../l10n/texts";
import { Composer } from "../../../ui/composer/composer";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { toastRequestFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { ListHandle } from "../../../ui/lists/list";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { useBackGuard } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import type { ItemRef } from "../item_ref";
import { AnswerBanner } from "./answer_banner";
import { CommentCard } from "./comment_card";
import { CommentsHolder } from "./comments_holder";
import styles from "./comments_screen.module.css";

export interface CommentsArguments extends ItemRef {
  /** Of the screen. */
  readonly title: string;
  /** Shows above the comments what they are about. */
  readonly header?: ReactNode;
}

/** What users have written about an item, and what the user writes himself. */
export function CommentsScreen({ args: { kind, id, title, header } }: { args: CommentsArguments }) {
  const holder = useHolder(() => new CommentsHolder({ kind, id }));
  const { text: draft, answered, sending } = useHolderState(holder.draft);
  const { items, status } = useHolderState(holder.comments);
  const list = useRef<ListHandle>(null);

  useBackGuard(sending === "running", () => showToastMessage(text("sending")));

  const send = async () => {
    const failure = await holder.send();
    if (failure) toastRequestFailure(failure);
    else list.current?.scrollToStart("smooth");
  };
  return (
    <Screen
      title={title}
      footer={
        (status !== "error" || items.length > 0 || draft) && (
          <Composer
            text={draft}
            onChange={(changed) => holder.draft.write(changed)}
            sending={sending}
            onSend={send}
          >
            <AnswerBanner answered={answered} onClose={() => holder.answer(undefined)} />
          </Composer>
        )
      }
    >
      <PagedList
        ref={list}
        pages={holder.comments}
        label={text("user_comments")}
        gap={10}
        inset={22}
        rowHeight={150}
        header={
          <div className={styles.header}>
            {header}
            <div className={styles.title}>
              <Icon name="comment" size={24} color="var(--accent-teal)" />
              <Text as="h2" size={16} weight={700} color="title" lines={1}>
                {text("user_comments")}
              </Text>
            </div>
          </div>
        }
        renderItem={(comment) => <CommentCard comment={comment} holder={holder} />}
        placeholder={<Placeholder shape="comment" />}
        empty={<EmptyView message={text("comment_not_registered")} />}
      />
    </Screen>
  );
}
