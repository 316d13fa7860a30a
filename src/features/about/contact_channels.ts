import { buildSettings } from "../../core/build_settings";
import { text } from "../../l10n/texts";
import type { IconName } from "../../ui/controls/icon";

/** One of the app's own channels. */
export interface ContactChannel {
  readonly name: string;
  readonly link: string;
  /** Where there is no logo to be had, the name stands on the tile. */
  readonly icon?: IconName;
  readonly colors: readonly [start: string, end: string];
}

/** Those that the settings of the build name; the web site is always there. */
export function buildContactChannels({
  webSiteOrigin,
  channelName,
  supportEmail,
}: Pick<typeof buildSettings, "webSiteOrigin" | "channelName" | "supportEmail"> = buildSettings) {
  const account = (start: string, name = channelName) => name && start + name;
  const channels: (Omit<ContactChannel, "link"> & { link: string | undefined })[] = [
    { name: text("website"), link: webSiteOrigin, icon: "internet", colors: ["#34ca9a", "#00e744"] },
    {
      name: text("instagram"),
      link: account("https://instagram.com/"),
      icon: "instagram",
      colors: ["#ff4ca9", "#ff00ac"],
    },
    {
      name: text("telegram"),
      link: account("https://t.me/"),
      icon: "telegram",
      colors: ["#449df0", "#0083ff"],
    },
    {
      name: text("email_1"),
      link: account("mailto:", supportEmail),
      icon: "email_2",
      colors: ["#b8b8b8", "#e0e0e0"],
    },
    {
      name: text("twitter"),
      link: account("https://twitter.com/"),
      icon: "twitter",
      colors: ["#4cbaff", "#00e7ff"],
    },
    {
      name: text("youtube"),
      link: account("https://youtube.com/@"),
      icon: "youtube",
      colors: ["#f70000", "#ff0000"],
    },
    { name: text("eitaa"), link: account("https://eitaa.com/"), colors: ["#ea8e2b", "#ff4a00"] },
    { name: text("bale"), link: account("https://ble.ir/"), colors: ["#0aca9b", "#069c77"] },
    { name: text("soroush"), link: account("https://splus.ir/"), colors: ["#3a91ac", "#0065b5"] },
  ];
  return channels.filter((channel): channel is ContactChannel => channel.link !== undefined);
}
