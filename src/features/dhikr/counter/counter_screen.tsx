import { useEffect, useEffectEvent, useRef } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
import { DhikrChoiceHolder } from "../choice/dhikr_choice_holder";
import { DhikrChoiceSheet } from "../choice/dhikr_choice_sheet";
import { CounterHolder } from "../counting/counter_holder";
import { isFinished, shownCount, shownText } from "../counting/counting_session";
import { ChangeCounterDialog } from "./change_counter_dialog";
import { CountBubble } from "./count_bubble";
import { CountedText } from "./counted_text";
import { CounterCircle, type CounterCircleHandle } from "./counter_circle";
import { CounterFrame, useCounterView } from "./counter_frame";
import { CounterOptionButton } from "./counter_option_button";
import styles from "./counter_screen.module.css";
import { CounterSettings } from "./counter_settings";
import { DhikrRecording } from "./dhikr_recording";
import { SettingOptions } from "./setting_options";
import { showDhikrEndDialog } from "./show_dhikr_end_dialog";

/** Counts dhikr: by taps on the circle, or anywhere once it fills the screen. */
export function CounterScreen() {
  const counter = useHolder(() => new CounterHolder());
  const settings = useHolder(() => new CounterSettings("recitationCounter"));
  const choice = useHolder(() => new DhikrChoiceHolder(counter));
  const circle = useRef<CounterCircleHandle>(null);
  const view = useCounterView();
  const isChoosing = useHolderState(choice).isOpen;

  const count = () => {
    const counted = counter.tap();
    const { session } = counter.state;
    if (counted) {
      settings.answerTap(shownCount(session));
      if (view.isFull) circle.current?.ripple();
    }
    if (isFinished(session)) showDhikrEndDialog(session);
    return !isFinished(session);
  };
  const recording = useHolder(() => new DhikrRecording());
  const countHeard = useEffectEvent(count);
  useEffect(() => recording.follow(() => countHeard()), [recording]);

  const tap = () => {
    // One that plays over and over counts by itself.
    if (recording.state === "again") return;
    if (recording.path && !isFinished(counter.state.session)) recording.playOnce();
    count();
  };

  useEffect(() => void counter.load(), [counter]);
  useReturn(() => counter.load());

  const openHistory = async () => {
    const run = await pushScreenRoute("DhikrHistoryScreen");
    if (run) counter.resume(run.id, run.session);
  };

  return (
    <CounterFrame
      view={view}
      above={
        <div className={styles.above}>
          <Pressable
            className={styles.invitation}
            background="var(--card-surface)"
            radius={20}
            onPress={() => runIfLoggedIn(() => pushScreenRoute("SpecialCampaignScreen"))}
          >
            <Icon name="add_user" size={24} color="var(--accent-teal)" />
            <span>{text("participate_survey")}</span>
            <span className={styles.more}>{text("more_detail")}</span>
          </Pressable>
          <DhikrChoiceSheet holder={choice} />
        </div>
      }
      onUncover={isChoosing ? () => choice.setOpen(false) : undefined}
      onTap={tap}
      options={
        <Options
          counter={counter}
          settings={settings}
          onHistory={openHistory}
          onClose={() => view.setMenuOpen(false)}
        />
      }
    >
      <Counted counter={counter} isFull={view.isFull} />
      <CounterButton counter={counter} recording={recording} circle={circle} onTap={tap} />
    </CounterFrame>
  );
}

/** What is counted and how far. Only this is drawn anew at a tap. */
function Counted({ counter, isFull }: { counter: CounterHolder; isFull: boolean }) {
  const { session, isLoading, isUnsaved } = useHolderState(counter);
  const shown = shownCount(session);
  const change = () => void showAppDialog(() => <ChangeCounterDialog counter={counter} />);
  return (
    <div className={styles.counted} style={{ visibility: isLoading ? "hidden" : undefined }}>
      <CountedText lines={4}>{shownText(session)}</CountedText>
      {isUnsaved && <p className={styles.unsaved}>شمارش ذخیره نشد؛ با ذکر بعدی دوباره تلاش می‌شود.</p>}
      <CountBubble
        count={shown}
        icon={<Icon name={session.countingMethod === "ascending" ? "arrow_up" : "arrow_down"} size={20} />}
        label={text("change_counter")}
        onPress={isFull || session.kind === "tasbihat" ? undefined : change}
      />
    </div>
  );
}

interface CounterButtonProps {
  counter: CounterHolder;
  recording: DhikrRecording;
  circle: React.RefObject<CounterCircleHandle | null>;
  onTap: () => void;
}

function CounterButton({ counter, recording, circle, onTap }: CounterButtonProps) {
  const { session, isLoading } = useHolderState(counter);
  const { filePath } = session;
  const mode = useHolderState(recording);
  useEffect(() => void recording.use(filePath), [recording, filePath]);
  const toggleLoop = () => {
    const { session } = counter.state;
    if (mode === "silent" && isFinished(session)) showDhikrEndDialog(session);
    else recording.toggleLoop();
  };
  return (
    <CounterCircle
      ref={circle}
      label={text("count")}
      onTap={onTap}
      disabled={isLoading}
      overlay={
        filePath && (
          <Pressable
            className={styles.loop}
            radius={25}
            background="var(--card-surface)"
            aria-label={mode === "silent" ? "پخش پیاپی" : "توقف پخش"}
            onPress={toggleLoop}
          >
            <Icon name={mode === "silent" ? "play_circle_2" : "pause_circle"} size={28} />
          </Pressable>
        )
      }
    />
  );
}

interface OptionsProps {
  counter: CounterHolder;
  settings: CounterSettings;
  onHistory: () => unknown;
  onClose: () => void;
}

function Options({ counter, settings, onHistory, onClose }: OptionsProps) {
  const isCounted = shownCount(useHolderState(counter).session) > 0;
  const askToReset = () => {
    const dialog = showAppDialog(() => (
      <ConfirmDialog
        icon="rosary"
        title={text("reset_count_question")}
        onConfirm={() => {
          counter.reset();
          dialog.close();
        }}
      >
        {text("dhikr_reset_warning")}
      </ConfirmDialog>
    ));
  };
  const closing = (action: () => unknown) => () => {
    onClose();
    return action();
  };
  return (
    <>
      <CounterOptionButton
        icon="refresh"
        label={text("reset_count_question")}
        active={isCounted}
        onPress={closing(() => isCounted && askToReset())}
      />
      <SettingOptions settings={settings} onClose={onClose} />
      <CounterOptionButton icon="clock" label={text("my_activity")} onPress={closing(onHistory)} />
    </>
  );
}
