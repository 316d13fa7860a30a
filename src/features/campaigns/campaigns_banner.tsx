import { Banner } from "../../ui/controls/banner";

export const CampaignsBanner = ({ title }: { title: string }) => (
  <Banner colors={["#00d9c8", "#23abdd"]} tint="#01d8c6" title={title} icon="add_user" iconSize={20} />
);
