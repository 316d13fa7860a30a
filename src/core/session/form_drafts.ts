import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import { JsonRecord } from "../api/json_record";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { loadSavedUser } from "./saved_user";

/** What has been written into forms and not been sent, by user and form. */
const formDraftsKey = "FORM_DRAFTS";

const settings = () => serviceRegistry.get(SettingsStore);
const nameOf = (form: string) => `${loadSavedUser()?.id ?? ""} ${form}`;
const parseDrafts = (stored: SettingsValue | undefined) =>
  JsonRecord.parse(typeof stored === "string" ? stored : "") ?? new JsonRecord({});

/** The files of the drafts, which last as long as the app is open. */
const files = new Map<string, object>();

/** What the user has written into a form and not sent yet. */
export function readFormDraft(form: string): object {
  const name = nameOf(form);
  const { value } = parseDrafts(settings().read(formDraftsKey)).record(name);
  return value ? { ...value, ...files.get(name) } : {};
}

/** Without entries, the form has no draft any more. Fails when the phone has no room for it. */
export function storeFormDraft(form: string, entries?: object): Promise<void> {
  const name = nameOf(form);
  const isFile = ([, value]: [string, unknown]) => value instanceof File;
  const all = Object.entries(entries ?? {});
  files.set(name, Object.fromEntries(all.filter(isFile)));
  const texts = entries && Object.fromEntries(all.filter((entry) => !isFile(entry)));
  // Another window may store the draft of another form at the same time.
  return settings().update(formDraftsKey, (stored) =>
    JSON.stringify({ ...parseDrafts(stored).members, [name]: texts }),
  );
}
