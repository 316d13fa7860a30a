import { Banner } from "../../../ui/controls/banner";
import type { IconName } from "../../../ui/controls/icon";
import { Row } from "../../../ui/lists/row";

/** The head of a list of texts out of all the books, such as the favourites. */
export const RememberedTextsBanner = ({ title, icon }: { title: string; icon: IconName }) => (
  <Banner colors={["#458cb5", "#458cb5"]} tint="#ffffff" title={title} icon={icon} iconSize={22} />
);

/** A text in such a list. */
export const RememberedTextRow = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <Row
    icon="prayer_logo"
    iconColor="var(--accent-teal)"
    title={title}
    padding="18px 16px"
    onPress={onPress}
  />
);
