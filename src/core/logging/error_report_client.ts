import {
  BrowserClient,
  dedupeIntegration,
  defaultStackParser,
  eventFiltersIntegration,
  linkedErrorsIntegration,
  makeFetchTransport,
  Scope,
} from "@sentry/browser";
import { appVersionInfo } from "../build_settings";
import { appNavigator } from "../navigation/navigation";
import { getDeviceId } from "../session/device_id";
import { loadSavedUser } from "../session/saved_user";

/**
 * Opens the way to the service for error reports and gives what sends one. A report tells the error, the device's
 * and the user's id and which screens are open: nothing else about the user, and nothing of his requests.
 */
export function openErrorReportClient(dsn: string): (error: unknown) => void {
  const client = new BrowserClient({
    dsn,
    environment: "Production",
    release: `${appVersionInfo.name}+${appVersionInfo.build}`,
    sampleRate: 1,
    transport: makeFetchTransport,
    stackParser: defaultStackParser,
    // Not among them: those that record clicks, requests and what is written to the console.
    integrations: [eventFiltersIntegration(), linkedErrorsIntegration(), dedupeIntegration()],
    dataCollection: {
      userInfo: false,
      cookies: false,
      httpHeaders: false,
      httpBodies: [],
      urlQueryParams: false,
    },
    beforeSend(event) {
      const id = loadSavedUser()?.id;
      const screens = appNavigator().state.map(({ name }) => ({ category: "navigation", message: name }));
      return { ...event, user: id === undefined ? undefined : { id: String(id) }, breadcrumbs: screens };
    },
  });
  const scope = new Scope();
  scope.setClient(client);
  scope.setTag("device_id", getDeviceId());
  client.init();
  return (error) => scope.captureException(error);
}
