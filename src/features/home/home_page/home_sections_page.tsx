import { startTransition, useEffect, useState } from "react";
import { text } from "../../../l10n/first_texts";
import { untilIdle } from "../../../platform/idle/until_idle";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ErrorView } from "../../../ui/feedback/error_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { nextPaint } from "../../../ui/screen/next_paint";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import type { PinsHolder } from "../apps/pins_holder";
import { HomeHeader } from "../header/home_header";
import type { HomePage } from "../records/home_page";
import type { HomeSection } from "../records/home_section";
import { unseenMessageCount } from "../unseen_messages";
import { AppsRow } from "./apps_row";
import { BannerRow } from "./banner_row";
import { ContentRow } from "./content_row";
import { countFirstSections, firstItems } from "./first_parts";
import { HomePageHolder } from "./home_page_holder";
import { homePageLoaded, tellHomePageShown } from "./home_page_loaded";
import styles from "./home_sections_page.module.css";
import { HomeSkeleton } from "./home_skeleton";
import { MainSlider } from "./main_slider";
import { PinnedApps } from "./pinned_apps";
import { useFirstPicture } from "./use_first_picture";

/** The first tab: slider, pinned apps, and the sections that the service defines. */
export function HomeSectionsPage() {
  const holder = useHolder(() => new HomePageHolder());
  const state = useHolderState(holder);
  const route = useRoute();

  useEffect(() => void nextPaint().then(() => holder.refresh()), [holder]);
  const isShown = state.status !== "loading";
  useEffect(() => {
    if (isShown) void nextPaint().then(tellHomePageShown);
  }, [isShown]);
  const { refreshFailure } = state;
  useEffect(() => {
    // Over another screen it would seem to be about that.
    if (refreshFailure && route.isOnTop) showToastMessage(refreshFailure);
  }, [refreshFailure, route]);

  return (
    <Screen topBar={<HomeHeader />}>
      {state.status === "success" ? (
        <Sections page={state.data} pins={holder.pins} />
      ) : state.status === "error" ? (
        <ErrorView message={state.message} onRetry={() => holder.refresh()} />
      ) : (
        <HomeSkeleton />
      )}
    </Screen>
  );
}

function Sections({ page, pins }: { page: HomePage; pins: PinsHolder }) {
  const [complete, setComplete] = useState(0);
  useFirstPicture(page, useHolderState(pins).pins, useHolderState(unseenMessageCount), complete);
  // What fits the screen comes first, with its pictures, then one section after the other: none holds a finger up.
  useEffect(() => {
    if (complete >= page.sections.length) return;
    void homePageLoaded()
      .then(() => untilIdle(200))
      .then(() => startTransition(() => setComplete(complete + 1)));
  }, [complete, page]);
  return (
    <div className={styles.page}>
      {page.slider.length > 0 && <MainSlider banners={page.slider} />}
      <PinnedApps pins={pins} />
      {page.sections.length === 0 && <EmptyView message={text("no_content")} />}
      {page.sections.slice(0, Math.max(complete, countFirstSections())).map((section, place) => (
        <SectionView
          key={`${section.kind} ${section.id}`}
          section={section}
          shown={place < complete ? section.items.length : firstItems}
          pins={pins}
        />
      ))}
    </div>
  );
}

interface SectionViewProps {
  section: HomeSection;
  /** So many of its items are there yet: at first, those that are seen until a finger moves the row. */
  shown: number;
  pins: PinsHolder;
}

function SectionView({ section, shown, pins }: SectionViewProps) {
  switch (section.kind) {
    case "apps":
      return <AppsRow section={section} shown={shown} pins={pins} />;
    case "banners":
      return <BannerRow section={section} shown={shown} />;
    case "contents":
      return <ContentRow section={section} shown={shown} />;
  }
}
