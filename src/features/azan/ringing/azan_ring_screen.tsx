import { useRoute } from "../../../ui/screen/route_context";
import type { AzanAlarm } from "../alarms/azan_alarm";
import { AzanScreen } from "./azan_screen";

/** The azan over whatever the app shows. */
export const AzanRingScreen = ({ args }: { args: AzanAlarm }) => (
  <AzanScreen alarm={args} onClose={useRoute().close} />
);
