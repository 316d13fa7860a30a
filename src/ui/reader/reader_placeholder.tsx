import { Placeholder } from "../lists/placeholder";
import { Repeat } from "../lists/repeat";

/** In the place of a reader's text that will come. */
export const ReaderPlaceholder = () => (
  <Repeat count={10} padding="15px">
    <Placeholder shape="textBlock" />
  </Repeat>
);
