import { type CSSProperties, useEffect, useEffectEvent } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { DatesCard } from "../../../ui/dates/dates_card";
import { TapGuard } from "../../../ui/feedback/tap_guard";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
import { calendarChanges, dhikrOfTheDay } from "../../calendar";
import {
  type AzanAlarm,
  type AzanAlarmType,
  azanAlarmType,
  azanCallTitle,
  minutesToAzan,
} from "../alarms/azan_alarm";
import styles from "./azan_screen.module.css";
import { AzanSound } from "./azan_sound";
import { MinuteClock } from "./minute_clock";

/** From the top of the sky to its end, and what the card with the dates is made of. */
const skies: Record<AzanAlarmType, { sky: [string, string]; card: [string, string]; picture?: string }> = {
  morningAzan: { sky: ["#3ca3fa", "#3c386d"], card: ["#42cfc6", "#8f93f7"], picture: "azan_morning" },
  middayAzan: { sky: ["#3c386d", "#3ca3fa"], card: ["#43ccc7", "#8f93f7"], picture: "azan_noon" },
  nightAzan: { sky: ["#201e3b", "#373462"], card: ["#17938cbf", "#293e88e6"], picture: "azan_night" },
  reminder: { sky: ["#7f4cff", "#3cdbc0"], card: ["#ffffff33", "#ffffff1a"] },
};

interface AzanScreenProps {
  readonly alarm: AzanAlarm;
  readonly onClose: () => void;
  /** When it makes way by itself. */
  readonly onOver?: () => void;
}

/** What an alarm shows and plays at prayer time, or some minutes before it. */
export function AzanScreen({ alarm, onClose, onOver = onClose }: AzanScreenProps) {
  const type = azanAlarmType(alarm);
  const { sky, card, picture } = skies[type];
  const sound = useHolder(() => new AzanSound(alarm));
  const { isHeldBack, isMuted } = useHolderState(sound);
  useEffect(() => void sound.ring(), [sound]);
  const makeWay = async () => {
    if (!sound.isOver) return;
    await sound.tellIfMissed().catch(handleGlobalException);
    onOver();
  };
  // Whoever comes back hours later would take it for the next one.
  useReturn(makeWay);
  const clock = useHolder(() => new MinuteClock());
  const onMinute = useEffectEvent(() => {
    if (type === "reminder") {
      // Now comes the azan of which it told.
      if (minutesLeft(alarm) === 0) onOver();
    } else if (sound.isAccountedFor && !document.hidden) {
      // On a phone that stays in view, it would hide the app all night. One that nobody has heard waits for a tap.
      void makeWay();
    }
  });
  useEffect(() => clock.subscribe(onMinute), [clock]);
  // The lunar date is worked out anew when the announced months have come.
  useHolderState(calendarChanges);

  return (
    <main className={styles.screen} style={{ "--sky-top": sky[0], "--sky-end": sky[1] } as CSSProperties}>
      <img className={styles.horizon} src="/images/azan_horizon.svg" alt="" />
      <div className={styles.bar}>
        <IconButton icon="close" label={text("close")} color="#fff" onPress={onClose} />
      </div>
      <DatesCard date={todayInUserCalendar()} colors={card} />
      {type === "reminder" ? (
        <>
          <Title>{dhikrOfTheDay(new Date())}</Title>
          <MinutesLeft alarm={alarm} clock={clock} />
        </>
      ) : (
        <div className={styles.title}>
          <Title>{azanCallTitle(alarm)}</Title>
          <p>{alarm.city}</p>
          <img className={styles.sky} src={`/images/${picture}.svg`} alt="" />
        </div>
      )}
      <div className={styles.volume}>
        {isHeldBack ? (
          <IconButton
            icon="play"
            label={text("play_adhan")}
            size={32}
            color="#fff"
            onPress={() => sound.ring()}
          />
        ) : (
          <IconButton
            icon={isMuted ? "volume_down" : "volume_up"}
            label={text(isMuted ? "with_sound" : "mute")}
            size={32}
            color="#fff"
            onPress={() => sound.toggleVolume()}
          />
        )}
      </div>
      <TapGuard />
    </main>
  );
}

const minutesLeft = ({ at, minutesBefore }: AzanAlarm) =>
  Math.max(0, minutesBefore - Math.floor((Date.now() - at) / 60_000));

/** What is left at each moment: a reminder may come late and stay open, and whoever fasts ends his meal by it. */
function MinutesLeft({ alarm, clock }: { alarm: AzanAlarm; clock: MinuteClock }) {
  useHolderState(clock);
  return (
    <p className={styles.minutes}>
      <strong>{minutesLeft(alarm)}</strong>
      {minutesToAzan(alarm)}
    </p>
  );
}

const Title = ({ children }: { children: string }) => (
  <h1 className={styles.heading}>
    <Icon name="layer" size={30} />
    {children}
    <Icon name="layer" size={30} />
  </h1>
);
