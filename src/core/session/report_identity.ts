import type { ReportIdentity } from "../logging/error_reporter";
import { getDeviceId } from "./device_id";
import { loadSavedUser } from "./saved_user";

/** Whom error reports are about. */
export const readReportIdentity = (): ReportIdentity => ({
  userId: loadSavedUser()?.id,
  deviceId: getDeviceId(),
});
