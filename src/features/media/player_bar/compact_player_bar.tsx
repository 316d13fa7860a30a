import { useRef, useSyncExternalStore } from "react";
import { appNavigator } from "../../../core/navigation/navigation";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { Spinner } from "../../../ui/controls/spinner";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { useRoute } from "../../../ui/screen/route_context";
import type { AudioPlayerService } from "../audio/audio_player_service";
import { isOn, isOnItsWay } from "../audio/audio_status";
import { usePlayerState } from "../audio/use_player_state";
import { MuteControl } from "../audio_panels/mute_control";
import { SpeedControl } from "../audio_panels/speed_control";
import styles from "./compact_player_bar.module.css";
import { openPlayingItem } from "./open_playing_item";

interface PlayerProps {
  player: AudioPlayerService;
}

/** The playing sound, in one line at the top of every screen until it is stopped. */
export function CompactPlayerBar({ player }: PlayerProps) {
  const item = usePlayerState(player, ({ status, item }) => (status === "stopped" ? undefined : item));
  const canPause = usePlayerState(player, ({ status }) => isOn(status));
  const isSilent = usePlayerState(player, ({ status }) => isOnItsWay(status));
  const speed = usePlayerState(player, (state) => state.speed);
  if (!item) return null;
  return (
    <div className={styles.bar}>
      <TapCard
        label={item.title}
        radius={0}
        background="transparent"
        onPress={item.page && (() => openPlayingItem(player))}
      >
        <div className={styles.row}>
          <IconButton
            icon="cross"
            label="پایان پخش"
            size={18}
            color="var(--title-text)"
            onPress={() => player.stopAudioPlayback()}
          />
          <SpeedControl
            speed={speed}
            background="var(--card-surface)"
            onPress={() => player.setAudioItemSpeed(item.link, nextSpeed(speed))}
          />
          <MuteControl player={player} color="var(--accent-teal)" />
          <span className={styles.position}>
            {isSilent ? <Spinner size={16} strokeWidth={2} /> : <Position player={player} />}
          </span>
          <div className={styles.title}>
            <Text weight={700} color="title" lines={1}>
              {item.title || text("untitled")}
            </Text>
          </div>
          <IconButton
            icon={canPause ? "pause_circle" : "play_2"}
            label={canPause ? "توقف پخش" : "پخش"}
            size={24}
            color="var(--accent-teal)"
            onPress={canPause ? player.pause : () => void player.play()}
          />
        </div>
      </TapCard>
    </div>
  );
}

const nextSpeed = (speed: number): number => (speed < 1.5 ? 1.5 : speed < 2 ? 2 : 1);

/** Screens that are covered keep their bars, but only the one in sight counts on. */
function Position({ player }: PlayerProps) {
  const route = useRoute();
  const navigator = appNavigator();
  const shown = useRef("");
  const position = useSyncExternalStore(
    (listener) => {
      const ends = [player.subscribe(listener), navigator.subscribe(listener)];
      return () => {
        for (const end of ends) end();
      };
    },
    () => {
      if (!shown.current || navigator.topScreen === route) {
        shown.current = formatDurationClockText(player.state.position, true);
      }
      return shown.current;
    },
  );
  return position;
}
