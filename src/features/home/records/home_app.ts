import type { JsonRecord } from "../../../core/api/json_record";

/** Two CSS colours, from top to bottom. */
export type Gradient = readonly [string, string];

/** A feature of the app as the service offers it: in a section, as a pin, behind a banner, in a search. */
export interface HomeApp {
  readonly id: number;
  readonly weight: number;
  readonly title: string;
  /** Addresses of pictures. Where there is no icon of its own for the dark look or the pins, this one serves. */
  readonly icon: string;
  readonly darkIcon?: string;
  readonly pinIcon?: string;
  readonly colors?: Gradient;
  /** The link that says what it opens, such as "app://tools/calendar". */
  readonly link: string;
}

export function readHomeApp(json: JsonRecord): HomeApp | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return {
    id,
    weight: json.integer("weight") ?? 0,
    title: json.text("customName") ?? "",
    icon: json.address("icon") ?? "",
    darkIcon: json.address("darkModeIcon"),
    pinIcon: json.address("pinIcon"),
    colors: readGradient(json),
    link: json.text("path") ?? "",
  };
}

/** Under the names that `readHomeApp` reads. */
export const homeAppToJson = ({ colors, ...app }: HomeApp): object => ({
  id: app.id,
  customName: app.title,
  icon: app.icon,
  pinIcon: app.pinIcon,
  darkModeIcon: app.darkIcon,
  grad_color1: colors?.[0].slice(0, 7),
  grad_color2: colors?.[1].slice(0, 7),
  path: app.link,
});

/** Both colours, or none when one of them is missing. */
export function readGradient(json: JsonRecord): Gradient | undefined {
  const first = parseHexColor(json.text("grad_color1") ?? "");
  const second = parseHexColor(json.text("grad_color2") ?? "");
  return first && second ? [first, second] : undefined;
}

/** The service writes "#1DC2BE", or "#801DC2BE" with the opacity in front, where CSS has it at the end. */
export function parseHexColor(text: string): string | undefined {
  const [, opacity = "", color] = /^#([0-9a-f]{2})?([0-9a-f]{6})$/i.exec(text) ?? [];
  return color && `#${color}${opacity}`;
}

/**
 * What a link names, as the apps are told apart by: its host and path, such as "tools/calendar". Browsers do not
 * read the hosts of all schemes.
 */
export const appLinkKey = (link: string): string =>
  link.replace(/^[a-z][a-z\d+.-]*:\/\//i, "").replace(/[?#].*$/s, "");

/** The name of the app's shortcut on the phone's home screen. */
export function shortcutIdOf({ link }: HomeApp): string {
  const [, ...path] = appLinkKey(link).split("/");
  return `${path.join("-")}_shortcut`;
}
