import { Banner } from "../../ui/controls/banner";

/** The title of the pages about questions. */
export const DoubtBanner = ({ title }: { title: string }) => (
  <Banner
    colors={["#be63ef", "#824ae2"]}
    tint="#c97cff"
    iconBox="#b04ced"
    icon="message"
    iconSize={20}
    title={title}
    titleSize={15}
  />
);
