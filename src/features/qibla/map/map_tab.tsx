import { useEffect, useState } from "react";
import { ExplainedError } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import {
  type Position,
  readPositionPermission,
  requestPositionPermission,
} from "../../../platform/position/position";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { useHolder } from "../../../ui/screen/use_holder";
import { findPosition, lastPosition } from "../find_position";

async function loadMap() {
  if (!document.createElement("canvas").getContext("webgl2"))
    throw new ExplainedError("این مرورگر نقشه‌ها را نمایش نمی‌دهد.");
  const { QiblaMap, loadMapStyle } = await import("./qibla_map");
  return { QiblaMap, style: await loadMapStyle() };
}

/** A map that opens where the user is. A tap on any place shows the way to the Kaaba from there. */
export function MapTab() {
  const map = useHolder(() => new RequestHolder(loadMap));
  const [position, setPosition] = useState<Position>();
  useEffect(() => void askForPosition(setPosition), []);
  return (
    <LoadedView holder={map}>
      {({ QiblaMap, style }) => <QiblaMap style={style} position={position} />}
    </LoadedView>
  );
}

/** Shows where the phone was last until it is known where that is now. */
async function askForPosition(show: (position: Position) => void) {
  if (!(await mayLocate())) return;
  const find = async () => show(await findPosition());
  const last = lastPosition();
  if (last) {
    show(last);
    await find().catch(handleGlobalException);
  } else {
    await sendCovered(find, {
      message: "در حال یافتن موقعیت شما",
      allowBack: true,
      onFailure: toastFailure,
    });
  }
}

/** Explains why the map wants to know where the user is, unless it may know that already. */
async function mayLocate(): Promise<boolean> {
  if ((await readPositionPermission()) === "granted") return true;
  const question = showAppDialog<boolean>((dialog) => (
    <ConfirmDialog
      icon="location"
      iconSize={55}
      iconColor="#1dc2be"
      title={text("enable_location_1")}
      confirmLabel={text("enabled")}
      cancelLabel={text("cancel_1")}
      onConfirm={() => dialog.close(true)}
    >
      {text("enable_location")}
    </ConfirmDialog>
  ));
  return Boolean(await question.closed) && (await requestPositionPermission()) === "granted";
}
