import { type CSSProperties, type ReactNode, useEffect } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import type { Route } from "../../../core/navigation/navigator";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/first_texts";
import { useSwipe } from "../../../ui/controls/use_swipe";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { loadProfilePage } from "../../account/start";
import { loadContentListPage, loadFavoritesPage } from "../../content/start";
import { loadRequiredPermissionsScreen } from "../../settings/start";
import { HomeHeader } from "../header/home_header";
import { homePageLoaded } from "../home_page/home_page_loaded";
import { HomeSectionsPage } from "../home_page/home_sections_page";
import { followUnseenMessages, unseenMessageCount } from "../unseen_messages";
import { HomeBottomBar } from "./home_bottom_bar";
import { HomeShellHolder, type HomeTab, homeTabs } from "./home_shell_holder";
import styles from "./home_shell_screen.module.css";
import { LazyTab } from "./lazy_tab";

/** The main page: four tabs over a bar, and what the system's back does on them. */
export function HomeShellScreen() {
  const route = useRoute();
  const holder = useHolder(() => new HomeShellHolder());
  const { tab, opened, slides } = useHolderState(holder);
  const swipe = useSwipe((step) => holder.turn(step));

  useEffect(
    () =>
      route.addBackGuard(() => {
        if (holder.openHome()) return false;
        showToastMessage(text("press_back_to_exit"), 3000);
        return true;
      }),
    [route, holder],
  );
  useEffect(() => followUnseenMessages(route), [route]);
  useEffect(() => void askForPermissionsOnce(route).catch(handleGlobalException), [route]);

  const pages: Readonly<Record<HomeTab, ReactNode>> = {
    home: <HomeSectionsPage />,
    content: <ContentTab />,
    favorites: (
      <LazyTab load={loadFavoritesPage}>
        {(FavoritesPage) => <FavoritesPage active={tab === "favorites"} />}
      </LazyTab>
    ),
    profile: <ProfileTab active={tab === "profile"} onOpenFavorites={() => holder.selectTab("favorites")} />,
  };
  const place = homeTabs.indexOf(tab);
  return (
    <div className={styles.shell} data-slides={slides || undefined} {...swipe}>
      {opened.map((name) => (
        <div
          key={name}
          className={styles.page}
          data-tab={name}
          style={{ "--side": Math.sign(homeTabs.indexOf(name) - place) } as CSSProperties}
          inert={name !== tab}
        >
          {pages[name]}
        </div>
      ))}
      <HomeBottomBar selected={tab} onSelect={(name) => holder.selectTab(name)} />
    </div>
  );
}

const ContentTab = () => (
  <Screen topBar={<HomeHeader onSearch={() => pushScreenRoute("ContentSearchScreen")} />}>
    <LazyTab load={loadContentListPage}>{(ContentListPage) => <ContentListPage />}</LazyTab>
  </Screen>
);

function ProfileTab(tab: { active: boolean; onOpenFavorites: () => void }) {
  const count = useHolderState(unseenMessageCount);
  return (
    <LazyTab load={loadProfilePage}>
      {(ProfilePage) => (
        <ProfilePage {...tab} onBack={() => appNavigator().back()} unseenMessageCount={count} />
      )}
    </LazyTab>
  );
}

/** At the very first start: asks for what reminders need. */
async function askForPermissionsOnce(mainPage: Route): Promise<void> {
  const settings = serviceRegistry.get(SettingsStore);
  if (settings.readFlag("FIRST_TIME_PERMISSIONS")) return;
  await homePageLoaded();
  // The main page stays in use until the screen can show, and whoever is elsewhere by then is asked next time.
  await loadRequiredPermissionsScreen();
  if (!mainPage.isOnTop) return;
  void pushScreenRoute("RequiredPermissionsScreen");
  // Not after that has closed: a back before the first tap leaves the app, and the screen would come at each start.
  await settings.write("FIRST_TIME_PERMISSIONS", true);
}
