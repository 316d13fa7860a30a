import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Menu } from "../../../ui/controls/menu";
import { Text } from "../../../ui/controls/text";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { toastRequestFailure } from "../../../ui/feedback/show_request_failure";
import { showReportDialog } from "../reports/show_report_dialog";
import type { Comment } from "./comment";
import styles from "./comment_card.module.css";
import type { CommentsHolder } from "./comments_holder";

interface CommentProps {
  comment: Comment;
  holder: CommentsHolder;
}

/** A comment with all that was answered to it. */
export const CommentCard = ({ comment, holder }: CommentProps) => (
  <article className={styles.card}>
    <div className={styles.header}>
      <Author comment={comment} />
      <Menu
        iconSize={18}
        entries={[
          {
            label: text("report_violation"),
            icon: "report_content",
            onSelect: () => showReportDialog(holder.describe(comment)),
          },
        ]}
      />
    </div>
    <Words comment={comment} holder={holder} deleteLabel={text("delete_comment")} />
    {comment.answers.map((answer) => (
      <article key={answer.id} className={styles.answer}>
        <Quote comment={answer.answered ?? comment} />
        <Author comment={answer} />
        <Words comment={answer} holder={holder} deleteLabel={text("delete")} />
      </article>
    ))}
  </article>
);

const Author = ({ comment: { author, age } }: { comment: Comment }) => (
  <div className={styles.author}>
    <Text weight={700} color="title" lines={1}>
      {author}
    </Text>
    <span className={styles.age}>{age}</span>
  </div>
);

const Quote = ({ comment: { author, text: words } }: { comment: Comment }) => (
  <blockquote className={styles.quote}>
    <Icon name="replay" size={16} color="var(--icon-grey)" />
    <Text weight={700} lines={1}>
      {author}
    </Text>
    <Text lines={1}>{words.replaceAll("\n", " ")}</Text>
  </blockquote>
);

/** What was written, and what can be done with it. */
function Words({ comment, holder, deleteLabel }: CommentProps & { deleteLabel: string }) {
  const confirmDelete = () =>
    showDeleteDialog({
      title: text("delete_comment"),
      message: text("confirm_delete_comment"),
      onConfirm: async (dialog) => {
        dialog.close();
        const failure = await holder.remove(comment);
        if (failure) toastRequestFailure(failure);
      },
    });
  return (
    <>
      <p className={styles.words}>{markLatin(comment.text)}</p>
      <div className={styles.actions}>
        {holder.isOwn(comment) && (
          <LabelButton icon="delete_2" iconSize={14} label={deleteLabel} onPress={confirmDelete} />
        )}
        <LabelButton
          icon="replay"
          iconSize={13}
          iconColor="var(--accent-teal)"
          label={text("reply")}
          onPress={() => holder.answer(comment)}
        />
      </div>
    </>
  );
}
