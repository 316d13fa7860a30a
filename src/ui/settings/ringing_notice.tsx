import { text } from "../../l10n/texts";
import { Text } from "../controls/text";

/** Stands where the user asks for an azan or a reminder: a browser lets nothing ring once it has stopped the app. */
export const RingingNotice = () => (
  <Text size={11} color="body">
    {text("rings_while_open")}
  </Text>
);
