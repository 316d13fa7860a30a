import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import {
  type CampaignCounterHolder,
  type OpenedCampaign,
  openCounter,
} from "../counter/campaign_counter_holder";
import { saveLastCountedCampaign } from "./last_counted_campaign";

interface CampaignChooserState {
  readonly isOpen: boolean;
  /** Until the panel closes. */
  readonly pickedId?: number;
  readonly opening: LoadState<OpenedCampaign>;
}

const closed: CampaignChooserState = { isOpen: false, opening: { status: "initial" } };

/** The panel in which another special campaign is picked, looked at and put into the counter. */
export class CampaignChooserHolder extends StateHolder<CampaignChooserState> {
  readonly #counter: CampaignCounterHolder;

  constructor(counter: CampaignCounterHolder) {
    super(closed);
    this.#counter = counter;
  }

  get isUnstarted(): boolean {
    const { pickedId } = this.state;
    return pickedId !== undefined && pickedId !== this.#counter.state?.id;
  }

  /** Closed, it forgets what was picked. */
  setOpen(isOpen: boolean): void {
    this.emit({ ...closed, isOpen });
  }

  async pick(pickedId: number): Promise<void> {
    saveLastCountedCampaign(pickedId);
    this.emit({ ...this.state, pickedId });
    await runRequest(
      () => openCounter(pickedId, this.closeSignal),
      (opening) => {
        if (this.state.pickedId === pickedId) this.emit({ ...this.state, opening });
      },
    );
  }
}
