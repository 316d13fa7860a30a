import { useLayoutEffect, useRef, useState } from "react";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import type { RowHeights } from "../../../ui/lists/virtual_rows";
import { useHolder } from "../../../ui/screen/use_holder";
import type { PostFilter } from "../organisation_repository";
import { PostList } from "../posts/post_list";
import { PostsView } from "../posts/posts_view";
import type { Organisation } from "../records/organisation";
import { OrganisationHead } from "./organisation_head";
import { OrganisationHome } from "./organisation_home";
import styles from "./organisation_tabs.module.css";

interface PostsTab {
  readonly title: string;
  readonly filter: PostFilter;
}

const listPostsTabs = ({ id, categories }: Organisation): PostsTab[] =>
  [
    { title: text("posts"), filter: {} },
    ...categories.map(({ id, name }) => ({ title: name, filter: { categoryId: id } })),
    { title: text("video"), filter: { kind: "video" } as const },
    { title: text("audio"), filter: { kind: "sound" } as const },
    { title: text("image"), filter: { kind: "picture" } as const },
    { title: text("text"), filter: { kind: "text" } as const },
  ].map(({ title, filter }) => ({ title, filter: { ...filter, organisationId: id } }));

/** All that an organisation's page holds. The tabs stay in view as its head scrolls away. */
export function OrganisationTabs({ organisation }: { organisation: Organisation }) {
  const [tabs] = useState(() => listPostsTabs(organisation));
  const [selected, setSelected] = useState(0);
  const { scroller, content, leave } = useTabPlaces(selected);
  return (
    <div ref={scroller} className={styles.page} data-scrolls-lists>
      <OrganisationHead organisation={organisation} />
      <div className={styles.bar}>
        <Tabs
          look="strip"
          inset={16}
          label={organisation.name}
          selected={selected}
          onSelect={(tab) => {
            leave(tab);
            setSelected(tab);
          }}
          tabs={[{ title: text("home") }, ...tabs]}
        />
      </div>
      <div ref={content} className={styles.content}>
        <div hidden={selected !== 0}>
          <OrganisationHome organisation={organisation} />
        </div>
        {tabs.map((tab, place) => (
          <Posts key={place} tab={tab} active={selected === place + 1} />
        ))}
      </div>
    </div>
  );
}

/** Keeps its posts while another tab is shown, but not their cards. */
function Posts({ tab: { title, filter }, active }: { tab: PostsTab; active: boolean }) {
  const posts = useHolder(() => new PostList(filter));
  const heights = useRef<RowHeights>([]);
  return active && <PostsView posts={posts} label={title} heights={heights} />;
}

/** All tabs are scrolled together. This brings each back to where it was left, unless the head is in view. */
function useTabPlaces(selected: number) {
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const places = useRef(new Map<number, number>());
  const next = useRef(0);

  const leave = (tab: number) => {
    const { scrollTop } = scroller.current!;
    const bar = content.current!.previousElementSibling as HTMLElement;
    // Scrolled so far, the tabs have reached the top.
    const pinned = content.current!.offsetTop - bar.offsetHeight;
    places.current.set(selected, scrollTop);
    next.current = scrollTop < pinned ? scrollTop : Math.max(pinned, places.current.get(tab) ?? 0);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another tab moves the page
  useLayoutEffect(() => {
    const [page, { style }] = [scroller.current!, content.current!];
    // The rows come in a moment; until then there must be room to scroll to them.
    style.minHeight = `${next.current + page.clientHeight}px`;
    page.scrollTop = next.current;
    const frame = requestAnimationFrame(() => {
      style.minHeight = "";
    });
    return () => cancelAnimationFrame(frame);
  }, [selected]);
  return { scroller, content, leave };
}
