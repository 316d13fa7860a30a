import { Banner } from "../../ui/controls/banner";

/** The head of everything that the user writes to the support. */
export const ContactBanner = ({ title }: { title: string }) => (
  <Banner colors={["#e9a502", "#febd2d"]} tint="#fbaf0b" title={title} titleSize={18} icon="message" />
);
