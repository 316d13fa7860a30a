import { JsonRecord } from "../api/json_record";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { loadSavedUser } from "./saved_user";

/** What has been written into forms and not been sent, by user and form. */
const formDraftsKey = "FORM_DRAFTS";

const settings = () => serviceRegistry.get(SettingsStore);
const nameOf = (form: string) => `${loadSavedUser()?.id ?? ""} ${form}`;
const readAll = () => JsonRecord.parse(settings().readText(formDraftsKey) ?? "") ?? new JsonRecord({});

/** What the user has written into a form and not sent yet. */
export const readFormDraft = (form: string): object => readAll().record(nameOf(form)).value ?? {};

/** Without entries, the form has no draft any more. Fails when the phone has no room for it. */
export function storeFormDraft(form: string, entries?: object): Promise<void> {
  const all = { ...(readAll().value as object), [nameOf(form)]: entries };
  return settings().write(formDraftsKey, JSON.stringify(all));
}
