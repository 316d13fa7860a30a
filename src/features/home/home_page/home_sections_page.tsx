import { startTransition, useEffect, useState } from "react";
import { text } from "../../../l10n/first_texts";
import { onInternetConnected } from "../../../platform/connectivity/connectivity";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ErrorView } from "../../../ui/feedback/error_view";
import { RetryRow } from "../../../ui/lists/retry_row";
import { nextPaint } from "../../../ui/screen/next_paint";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { HomeHeader } from "../header/home_header";
import type { HomePage } from "../records/home_page";
import type { HomeSection } from "../records/home_section";
import { AppsRow } from "./apps_row";
import { BannerRow } from "./banner_row";
import { ContentRow } from "./content_row";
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

  useEffect(() => {
    const refresh = () => holder.refresh();
    void nextPaint().then(refresh);
    return onInternetConnected(refresh);
  }, [holder]);
  const isShown = state.status !== "loading";
  useEffect(() => void (isShown && nextPaint().then(tellHomePageShown)), [isShown]);

  return (
    <Screen topBar={<HomeHeader />}>
      {state.status === "success" ? (
        <>
          <Sections page={state.data} holder={holder} />
          {state.refreshFailure && (
            <div className={styles.failure} data-passing>
              <RetryRow message={state.refreshFailure} onRetry={() => holder.refresh()} />
            </div>
          )}
        </>
      ) : state.status === "error" ? (
        <ErrorView message={state.message} onRetry={() => holder.refresh()} />
      ) : (
        <HomeSkeleton />
      )}
    </Screen>
  );
}

function Sections({ page, holder }: { page: HomePage; holder: HomePageHolder }) {
  useFirstPicture(page, useHolderState(holder.pins).pins);
  // What fits the screen comes first, with its pictures.
  const [isShown, setIsShown] = useState(false);
  useEffect(() => void homePageLoaded().then(() => startTransition(() => setIsShown(true))), []);
  const sections = isShown ? page.sections : page.sections.slice(0, 2);
  return (
    <div className={styles.page}>
      {page.slider.length > 0 && <MainSlider banners={page.slider} />}
      <PinnedApps pins={holder.pins} />
      {page.sections.length === 0 && <EmptyView message={text("no_content")} />}
      {sections.map((section) => (
        <SectionView key={`${section.kind} ${section.id}`} section={section} holder={holder} />
      ))}
    </div>
  );
}

function SectionView({ section, holder }: { section: HomeSection; holder: HomePageHolder }) {
  switch (section.kind) {
    case "apps":
      return <AppsRow section={section} pins={holder.pins} />;
    case "banners":
      return <BannerRow section={section} />;
    case "contents":
      return <ContentRow section={section} />;
  }
}
