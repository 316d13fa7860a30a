import { appNavigator } from "../../../core/navigation/navigation";
import type { Route } from "../../../core/navigation/navigator";
import { Barrier } from "../../../ui/feedback/barrier";
import styles from "./show_side_drawer.module.css";
import { SideDrawer, type SideDrawerMenu } from "./side_drawer";

/** Slides a menu in from the start of the line. */
export function showSideDrawer(menu: SideDrawerMenu): Route {
  return appNavigator().open("dialog", "sideDrawer", (route: Route) => (
    <div className={styles.layer}>
      <Barrier className={styles.barrier} dismissible />
      <div className={styles.panel}>
        <SideDrawer menu={menu} onClose={() => route.close()} />
      </div>
    </div>
  ));
}
