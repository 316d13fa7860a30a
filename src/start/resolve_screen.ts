import { screens } from "../screens";
import type { ResolveScreen } from "../ui/screen/navigator_view";

export const resolveScreen: ResolveScreen = (name) => screens[name as keyof typeof screens].load();
