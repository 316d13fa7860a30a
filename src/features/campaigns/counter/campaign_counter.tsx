import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import type { CounterName } from "../../../core/settings/settings_keys";
import type { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ErrorView } from "../../../ui/feedback/error_view";
import { LoadingView } from "../../../ui/feedback/loading_view";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import {
  CountBubble,
  CountedText,
  CounterCircle,
  type CounterCircleHandle,
  CounterFrame,
  CounterOptionButton,
  CounterSettings,
  SettingOptions,
  useCounterView,
} from "../../dhikr";
import styles from "./campaign_counter.module.css";
import type { CampaignCounterHolder, CountingWait } from "./campaign_counter_holder";
import { LockCountdown } from "./lock_countdown";
import { OfflineDhikrDialog } from "./offline_dhikr_dialog";
import { showInviteDialog } from "./show_invite_dialog";

interface CampaignCounterProps {
  counter: CampaignCounterHolder;
  /** Puts a campaign into the counter. Without one there is none to count. */
  opening: RequestHolder<unknown>;
  settingsName: CounterName;
  /** Of the campaign's text, as `CountedText` takes them. Over the whole screen it is there to its end. */
  lines?: number;
  actions?: ReactNode;
  above: ReactNode;
  onUncover?: () => void;
}

/** Counts for a campaign, whatever stands above. */
export function CampaignCounter({ counter, opening, settingsName, lines, ...frame }: CampaignCounterProps) {
  const settings = useHolder(() => new CounterSettings(settingsName));
  const view = useCounterView();
  const circle = useRef<CounterCircleHandle>(null);
  const state = useHolderState(opening);
  useLayoutEffect(() => void opening.load(), [opening]);
  // A campaign that is gone says so itself, and may be back.
  useEffect(() => counter.subscribe(() => counter.state || opening.load()), [counter, opening]);

  const tap = () => {
    if (!counter.tap()) return;
    settings.answerTap(counter.counted.value);
    if (view.isFull) circle.current?.ripple();
  };
  const closeMenu = () => view.setMenuOpen(false);
  const closing = (action: () => void) => () => {
    closeMenu();
    action();
  };

  let waiting: ReactNode;
  if (state.status === "error") {
    waiting = <ErrorView {...state} onRetry={() => opening.load()} />;
  } else if (state.status !== "success") waiting = <LoadingView />;
  else if (!counter.state) waiting = <EmptyView message={text("no_campaign_1")} />;
  return (
    <CounterFrame
      {...frame}
      variant="campaign"
      view={view}
      waiting={waiting}
      onTap={tap}
      options={
        <>
          <CounterOptionButton
            icon="share_4"
            label={text("share_campaign")}
            onPress={closing(() => showInviteDialog(counter.state!.id))}
          />
          <SettingOptions settings={settings} onClose={closeMenu} />
          <CounterOptionButton
            icon="offline"
            label={text("offline_dhikr")}
            onPress={closing(
              () => void showAppDialog(() => <OfflineDhikrDialog counter={counter} />, { barrier: "dark" }),
            )}
          />
        </>
      }
    >
      <CampaignText counter={counter} lines={view.isFull ? undefined : lines} />
      <Counted counter={counter} />
      <CampaignCircle ref={circle} counter={counter} onTap={tap} />
    </CounterFrame>
  );
}

const CampaignText = ({ counter, lines }: Pick<CampaignCounterProps, "counter" | "lines">) => (
  <CountedText lines={lines}>{useHolderState(counter)?.text}</CountedText>
);

const Counted = ({ counter }: { counter: CampaignCounterHolder }) => (
  <CountBubble count={useHolderState(counter.counted)} />
);

interface CampaignCircleProps {
  ref: React.Ref<CounterCircleHandle>;
  counter: CampaignCounterHolder;
  onTap: () => void;
}

/** The circle, with the time that is left while it takes no taps. */
function CampaignCircle({ ref, counter, onTap }: CampaignCircleProps) {
  const wait = useHolderState(counter.wait);
  return (
    <CounterCircle
      ref={ref}
      variant="campaign"
      label={text("count")}
      onTap={onTap}
      overlay={wait && <WaitRing key={wait.from} wait={wait} />}
    >
      {wait?.isLock ? (
        <span className={styles.left}>
          <LockCountdown until={wait.until} />
        </span>
      ) : undefined}
    </CounterCircle>
  );
}

function WaitRing({ wait: { from, until } }: { wait: CountingWait }) {
  // Another delay would move the ring that is on its way.
  const [timing] = useState({
    animationDuration: `${until - from}ms`,
    animationDelay: `${from - Date.now()}ms`,
  });
  return <span className={styles.wait} style={timing} />;
}
