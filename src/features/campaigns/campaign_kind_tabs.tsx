import { replaceScreen } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Tabs } from "../../ui/inputs/tabs";

const screens = ["SpecialCampaignScreen", "PeopleCampaignsScreen"] as const;

/** Leads from the special campaigns to those of the people and back; each takes the other's place. */
export const CampaignKindTabs = ({ selected }: { selected: "special" | "people" }) => (
  <Tabs
    tabs={[{ title: text("special_campaign") }, { title: text("people_campaign") }]}
    selected={selected === "special" ? 0 : 1}
    onSelect={(index) => void replaceScreen(screens[index]!)}
  />
);
