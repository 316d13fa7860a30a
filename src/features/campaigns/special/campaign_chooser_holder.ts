import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { type OpenedCampaign, openCounter } from "../counter/campaign_counter_holder";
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
  constructor() {
    super(closed);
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
