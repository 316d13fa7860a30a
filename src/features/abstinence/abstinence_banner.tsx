import { Banner } from "../../ui/controls/banner";
import type { IconName } from "../../ui/controls/icon";

/** The head of each page about the forty days. */
export const AbstinenceBanner = ({ title, icon }: { title: string; icon: IconName }) => (
  <Banner colors={["#d84e5b", "#f34076"]} tint="#ff8091" title={title} icon={icon} iconSize={20} />
);
