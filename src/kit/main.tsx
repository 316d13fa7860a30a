import { createRoot } from "react-dom/client";
import { browserHistory } from "../core/navigation/browser_history";
import { appNavigator } from "../core/navigation/navigation";
import { Navigator } from "../core/navigation/navigator";
import { serviceRegistry } from "../core/registry/service_registry";
import { loadLanguage } from "../l10n/language";
import { registerCoreServices } from "../start/register_core_services";
import { NavigatorView } from "../ui/screen/navigator_view";
import { ThemeController } from "../ui/theme/theme_controller";
import { resolveKitScreen } from "./kit_screen";

// The page for developers: every component in all its states. ?group= or ?sample= shows a part of them alone,
// ?look=dark and ?language=en the other look and language.
const query = new URLSearchParams(location.search);
serviceRegistry.registerInstanceIfAbsent(ThemeController, new ThemeController());
serviceRegistry.registerInstanceIfAbsent(Navigator, new Navigator(browserHistory));
// For samples that keep files and texts on the device.
await registerCoreServices();
serviceRegistry.get(ThemeController).setThemeKind(query.get("look") === "dark" ? "dark" : "light");
await loadLanguage(query.get("language") ?? "fa");
appNavigator().open("screen", "kit", undefined);
createRoot(document.getElementById("root")!).render(<NavigatorView resolveScreen={resolveKitScreen} />);
