import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";

/** The title of the pages about ideas. */
export const IdeaBanner = ({ title = text("mahdavi_ideas") }: { title?: string }) => (
  <Banner colors={["#01d88d", "#209536"]} tint="#13e598" iconBox="#1fbd88" icon="tick" title={title} />
);

export const OwnIdeaBanner = () => <IdeaBanner title={`${text("mahdavi_ideas")} - ${text("my_ideas")}`} />;
