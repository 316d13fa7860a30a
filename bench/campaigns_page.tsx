/*
 * Gives the benchmark a signed-in app and the measurements of a campaign's screen. A tap counts as
 * done when the shown number has changed by the next picture; otherwise the measurement fails.
 * Start comes before sign-in, which needs the services that `startApp` registers.
 */
import { CampaignRepository } from "../src/features/campaigns/campaign_repository";
import { leaveScreens, openScreen, signInSomebody, startApp } from "./app_screens";
import { compareTimes, nextPicture, time } from "./compare";

/** It has no wait between two taps. */
const id = 1;
const circle = "[data-variant=campaign] > button";
const shownNumber = () => document.querySelector("output")?.textContent;

async function tap(): Promise<void> {
  const before = shownNumber();
  const button = document.querySelector(circle)!;
  // An event made by hand does not bubble unless told to, and React hears it only at its root.
  button.dispatchEvent(new PointerEvent("pointerup", { bubbles: true, button: 0 }));
  await nextPicture();
  if (shownNumber() === before) throw new Error("The tap was not drawn");
}

const campaignsBench = {
  open: () => openScreen("PrivateCampaignScreen", { id }, circle),
  leave: leaveScreens,

  /** Milliseconds until all are drawn, one after the other. */
  measureTaps: (taps: number) =>
    time(async () => {
      for (let tapped = 0; tapped < taps; tapped += 1) await tap();
    }),

  /** From a tap on a campaign until it has counted. */
  async measureOpening(): Promise<number> {
    const open = async () => {
      const taken = await time(async () => {
        await campaignsBench.open();
        await tap();
      });
      // Going back lies outside the inner `time`, which is why `compareTimes` is used here and not
      // `compare`.
      await leaveScreens();
      return taken;
    };
    return compareTimes(open, () => time(() => new CampaignRepository().readCampaign(id)));
  },
};

declare global {
  interface Window {
    campaignsBench: typeof campaignsBench;
  }
}

await startApp();
await signInSomebody();
window.campaignsBench = campaignsBench;
