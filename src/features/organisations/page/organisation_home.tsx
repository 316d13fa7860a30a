import { type ReactNode, useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { Repeat } from "../../../ui/lists/repeat";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Strip } from "../../../ui/lists/strip";
import { Avatar } from "../../../ui/media/avatar";
import { Carousel } from "../../../ui/media/carousel";
import { Picture } from "../../../ui/media/picture";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { OrganisationRepository, type PostBundle } from "../organisation_repository";
import type { Organisation } from "../records/organisation";
import styles from "./organisation_home.module.css";

const mostBanners = 4;
const mostPosts = 24;

const openPosts = (postIds: readonly number[], title: string) =>
  pushScreenRoute("PortalPostsViewerScreen", { postIds, title });
const openBundle = ({ postIds, title }: PostBundle) => postIds.length > 0 && openPosts(postIds, title);

/** What an organisation shows first. A part that can't be loaded is left out. */
export function OrganisationHome({
  organisation: { id, description, groupId },
}: {
  organisation: Organisation;
}) {
  return (
    <div className={styles.home}>
      <Part load={(repository, signal) => repository.readCollections(id, signal)} placeholder={<Circles />}>
        {(collections) =>
          collections.length > 0 && (
            <Strip gap={8} itemWidth={75}>
              {collections.map((collection) => (
                <Circle key={collection.id} {...collection} onPress={() => openBundle(collection)} />
              ))}
            </Strip>
          )
        }
      </Part>
      {description && (
        <section className={styles.padded}>
          <Heading>{text("about_the_institute")}</Heading>
          <p className={styles.description}>{markLatin(description)}</p>
        </section>
      )}
      <Part
        load={(repository, signal) => repository.readBanners(id, signal)}
        placeholder={
          <div className={styles.padded}>
            <Skeleton height={160} radius={20} />
          </div>
        }
      >
        {(banners) =>
          banners.length > 0 && (
            <div className={styles.padded}>
              <Carousel
                items={banners.slice(0, mostBanners)}
                label={text("posts_of_page")}
                height={160}
                renderItem={(banner) => (
                  <Pressable
                    className={styles.banner}
                    radius={20}
                    aria-label={banner.title}
                    onPress={() => openBundle(banner)}
                  >
                    <Picture src={banner.image} height={160} radius={20} />
                  </Pressable>
                )}
              />
            </div>
          )
        }
      </Part>
      <Part
        load={(repository, signal) =>
          repository.readPosts({ organisationId: id, count: mostPosts }, undefined, signal)
        }
        placeholder={
          <div className={styles.padded}>
            <Repeat count={6} columns={3} gap={10} columnGap={10}>
              <Skeleton ratio={1} radius={8} />
            </Repeat>
          </div>
        }
      >
        {(posts) =>
          posts.length > 0 && (
            <section className={styles.posts}>
              <Heading>{text("posts_of_page")}</Heading>
              <div className={styles.grid}>
                {posts.map((post) => (
                  <Pressable
                    key={post.id}
                    radius={8}
                    aria-label={post.title}
                    onPress={() => openPosts([post.id], "")}
                  >
                    <Picture src={post.cover} ratio={1} radius={8} />
                  </Pressable>
                ))}
              </div>
            </section>
          )
        }
      </Part>
      <Part
        load={(repository, signal) => repository.findOrganisations({ groupId }, signal)}
        placeholder={<Circles />}
      >
        {(related) => (
          <section>
            <div className={styles.padded}>
              <Text as="h2" size={16} weight={700} color="title">
                {text("related_pages")}
              </Text>
            </div>
            <Strip gap={16} itemWidth={75}>
              {related.map(({ id, name, image }) => (
                <Circle
                  key={id}
                  title={name}
                  image={image}
                  onPress={() => pushScreenRoute("PortalPageScreen", { id })}
                />
              ))}
            </Strip>
          </section>
        )}
      </Part>
    </div>
  );
}

interface PartProps<Data> {
  load: (repository: OrganisationRepository, signal: AbortSignal) => Promise<Data>;
  placeholder: ReactNode;
  children: (data: Data) => ReactNode;
}

function Part<Data>({ load, placeholder, children }: PartProps<Data>) {
  const holder = useHolder(() => new RequestHolder((signal) => load(new OrganisationRepository(), signal)));
  useEffect(() => void holder.load(), [holder]);
  const state = useHolderState(holder);
  if (state.status === "success") return children(state.data);
  return state.status !== "error" && placeholder;
}

const Heading = ({ children }: { children: string }) => (
  <div className={styles.heading}>
    <Icon name="folder" size={20} color="var(--accent-teal)" />
    <Text as="h2" size={16} weight={700} color="title">
      {children}
    </Text>
  </div>
);

const Circle = ({ title, image, onPress }: { title: string; image?: string; onPress: () => unknown }) => (
  <li>
    <Pressable className={styles.circle} radius={15} onPress={onPress}>
      <Avatar src={image} size={60} />
      <Text as="span" size={10} weight={700} color="title" lines={2} align="center">
        {title}
      </Text>
    </Pressable>
  </li>
);

const Circles = () => (
  <Repeat count={4} columns={4} gap={8} padding="5px 22px">
    <div className={styles.circle}>
      <Skeleton width={60} height={60} radius={30} />
      <Skeleton lines={1} width={60} fontSize={10} />
    </div>
  </Repeat>
);
