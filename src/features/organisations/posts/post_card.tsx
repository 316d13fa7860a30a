import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { Avatar } from "../../../ui/media/avatar";
import { useMark } from "../../reactions";
import type { OrganisationPost } from "../records/organisation_post";
import { shortNumber } from "../short_number";
import styles from "./post_card.module.css";
import { PostDescription } from "./post_description";
import { PostMedia } from "./post_media";

/** A post of an organisation, with what users can do with it. */
export function PostCard({ post }: { post: OrganisationPost }) {
  const { id, author, kind, file, likes, comments, isLiked, isBookmarked } = post;
  const like = useMark("like", { kind: "organization", id }, { isSet: isLiked });
  const bookmark = useMark("bookmark", { kind: "organization", id }, { isSet: isBookmarked });
  const openComments = () =>
    runIfLoggedIn(() => pushScreenRoute("CommentsScreen", { kind: "organization", id, title: "" }));
  return (
    <article className={styles.card} aria-label={post.title}>
      <Pressable
        className={styles.author}
        radius={20}
        onPress={() => pushScreenRoute("PortalPageScreen", { id: author.id })}
      >
        <Avatar src={author.image} verified={author.isVerified} />
        <Text as="span" weight={700} color="title" lines={1}>
          {author.name}
        </Text>
      </Pressable>
      <PostMedia post={post} />
      <div className={styles.actions}>
        <IconButton
          icon={bookmark.isSet ? "bookmark_fill" : "bookmark"}
          label={text("favorite")}
          size={23}
          color={bookmark.isSet ? "var(--accent-teal)" : undefined}
          aria-pressed={bookmark.isSet}
          aria-busy={bookmark.isWorking}
          onPress={bookmark.toggle}
        />
        <CountButton
          icon="comment"
          label={comments < 1 ? text("to_comment") : text("comment", shortNumber(comments))}
          onPress={openComments}
        />
        <CountButton
          icon={like.isSet ? "like_fill" : "like_face"}
          label={likes < 1 ? text("like") : shortNumber(likes)}
          name={text("like")}
          isSet={like.isSet}
          isBusy={like.isWorking}
          onPress={like.toggle}
        />
      </div>
      {kind !== "text" && file?.description?.trim() && <PostDescription>{file.description}</PostDescription>}
    </article>
  );
}

interface CountButtonProps {
  icon: IconName;
  label: string;
  /** What a screen reader says, where the label is but a number. */
  name?: string;
  isSet?: boolean;
  isBusy?: boolean;
  onPress: () => unknown;
}

const CountButton = ({ icon, label, name, isSet, isBusy, onPress }: CountButtonProps) => (
  <Pressable
    className={styles.count}
    radius={20}
    aria-label={name && `${name} ${label}`}
    aria-pressed={isSet}
    aria-busy={isBusy}
    onPress={onPress}
  >
    {label}
    <Icon name={icon} size={23} color={isSet ? "var(--accent-teal)" : "var(--icon-grey)"} />
  </Pressable>
);
