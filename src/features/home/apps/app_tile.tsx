import { hasAppShortcuts } from "../../../core/home_screen/shortcuts";
import { Menu, type MenuEntry } from "../../../ui/controls/menu";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useHolderState } from "../../../ui/screen/use_holder";
import { loadOpened } from "../load_opened";
import type { HomeApp } from "../records/home_app";
import { isPinLimitReached } from "../records/pinned_app";
import { AppFace } from "./app_face";
import { openHomeApp } from "./open_home_app";
import { PinBadge } from "./pin_badge";
import type { PinsHolder } from "./pins_holder";

interface AppTileProps {
  app: HomeApp;
  iconSize: number;
  pins: PinsHolder;
  /** For tiles that stand on a card already. */
  flat?: boolean;
}

/** An app on the home page: a tap opens it, a long press offers to pin it. */
export function AppTile({ app, iconSize, pins, flat }: AppTileProps) {
  const isChanging = useHolderState(pins).changing.includes(app.id);
  return (
    <Menu
      entries={() => [...(hasAppShortcuts() ? [shortcutEntry(app)] : []), pinEntry(app, pins)]}
      closesAfter={3000}
      onPress={() => openHomeApp(app)}
    >
      <AppFace
        app={app}
        iconSize={iconSize}
        flat={flat}
        badge={isChanging && <PinBadge busy icon="pin_fill" color="" />}
      />
    </Menu>
  );
}

const shortcutEntry = (app: HomeApp): MenuEntry => ({
  label: "افزودن به صفحه اصلی گوشی",
  icon: "add_circle",
  iconColor: "var(--accent-teal)",
  onSelect: async () =>
    (await loadOpened(() => import("../shortcuts/create_home_shortcut")))?.createHomeShortcut(app),
});

function pinEntry(app: HomeApp, pins: PinsHolder): MenuEntry {
  const pin = pins.state.pins.find(({ id }) => id === app.id);
  const note = pin
    ? pin.byOperator && "امکان حذف این برنامه از لیست پین وجود ندارد."
    : isPinLimitReached(pins.state.pins) && "به محدودیت تعداد پین‌ها رسیدید.";
  return {
    label: pin ? "برداشتن پین منو" : "پین کردن منو",
    icon: pin ? "unpin" : "pin_fill",
    iconColor: pin ? "var(--caption-text)" : "var(--accent-teal)",
    disabled: Boolean(note),
    note: note || undefined,
    onSelect: () => runIfLoggedIn(() => togglePin(app, pins)),
  };
}

async function togglePin(app: HomeApp, pins: PinsHolder): Promise<void> {
  const change = await pins.toggle(app);
  if (change?.failure) showToastMessage(change.failure, 3000);
  else if (change?.pinned) showToastMessage(`برنامه، ${app.title} پین شد.`);
}
