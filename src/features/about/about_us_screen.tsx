import type { CSSProperties } from "react";
import { appVersionInfo, buildSettings } from "../../core/build_settings";
import { text } from "../../l10n/texts";
import { openLink } from "../../platform/links/open_link";
import { Banner } from "../../ui/controls/banner";
import { HomeMenu } from "../../ui/controls/home_menu";
import { Icon } from "../../ui/controls/icon";
import { inkOn } from "../../ui/controls/ink_on";
import { Pressable } from "../../ui/controls/pressable";
import { BackButton } from "../../ui/controls/top_bar";
import { shareTextAndFiles } from "../../ui/feedback/share_text_and_files";
import { showToastMessage } from "../../ui/feedback/toast";
import { buildAppShareLink } from "../../ui/media/app_share_link";
import { Screen } from "../../ui/screen/screen";
import { aboutText } from "./about_text";
import styles from "./about_us_screen.module.css";
import { buildContactChannels, type ContactChannel } from "./contact_channels";

/** What the app is, and where else its makers can be found. */
export function AboutUsScreen() {
  const share = () =>
    shareTextAndFiles({
      title: text("share"),
      body: text("about_us_share_title"),
      link: buildAppShareLink("aboutUs"),
    });
  return (
    <div className={styles.backdrop}>
      <Screen
        background="transparent"
        leading={<BackButton color="var(--bar-ink)" />}
        actions={
          <HomeMenu
            color="var(--bar-ink)"
            entries={[{ label: text("share"), icon: "share", onSelect: share }]}
          />
        }
      >
        <div className={styles.page}>
          <Banner
            colors={["#74a3ed", "#6583e8"]}
            tint="#7ea7ee"
            title={`${text("aboutUs")} (${text("super_app_velmor")})`}
            icon="info_circle"
          />
          {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the arrows scroll it */}
          <div className={styles.text} tabIndex={0}>
            <p>{aboutText}</p>
            {buildSettings.registrationCode && (
              <p>
                {text("shamed_code")}:{"\n"}
                {buildSettings.registrationCode}
              </p>
            )}
            <p>{text("version", appVersionInfo.name)}</p>
          </div>
          <section className={styles.channels}>
            <h2 className={styles.heading}>
              <span className={styles.name}>{text("velmor")}</span> {text("in_social_media")}
            </h2>
            <p className={styles.news}>{text("get_last_news")}</p>
            <div className={styles.tiles}>
              {buildContactChannels().map((channel) => (
                <ChannelTile key={channel.link} {...channel} />
              ))}
            </div>
          </section>
        </div>
      </Screen>
    </div>
  );
}

function ChannelTile({ name, link, icon, colors: [start, end] }: ContactChannel) {
  const open = () => openLink(link) || showToastMessage(link, 3000);
  return (
    <Pressable
      className={styles.tile}
      background={`linear-gradient(135deg, ${start}, ${end})`}
      style={{ color: icon ? "#ffffff" : inkOn(start, end) } as CSSProperties}
      splash="#ffffff3d"
      radius={20}
      aria-label={name}
      onPress={open}
    >
      {icon ? <Icon name={icon} size={25} /> : <span className={styles.mark}>{name}</span>}
    </Pressable>
  );
}
