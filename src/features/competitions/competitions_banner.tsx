import { Banner } from "../../ui/controls/banner";
import type { IconName } from "../../ui/controls/icon";

/** The head of the pages about competitions. */
export const CompetitionsBanner = (props: { title: string; icon: IconName }) => (
  <Banner colors={["#7269f2", "#a2a0f7"]} tint="#c9c7ff" iconSize={20} {...props} />
);
