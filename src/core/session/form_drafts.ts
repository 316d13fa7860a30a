import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import { JsonRecord } from "../api/json_record";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { findWriter } from "./data_owner";
import { DraftFiles } from "./draft_files";

/** What has been written into forms and not been sent, by user and form. */
const formDraftsKey = "FORM_DRAFTS";
/** The same of forms that ask for what the settings encrypt. */
const secretDraftsKey = "SECRET_FORM_DRAFTS";
const secretForms: readonly string[] = ["profile", "identity"];
export const isSecretForm = (form: string): boolean => secretForms.includes(form);
/** Those that need no account. */
const openForms: readonly string[] = ["note", "reminder", "dhikr"];

const settings = () => serviceRegistry.get(SettingsStore);
const nameOf = (form: string) => `${findWriter() ?? ""} ${form}`;
const keyOf = (form: string) => (isSecretForm(form) ? secretDraftsKey : formDraftsKey);
const parseDrafts = (stored: SettingsValue | undefined) =>
  JsonRecord.parse(typeof stored === "string" ? stored : "") ?? new JsonRecord({});
const readStored = (form: string) =>
  Object.entries(parseDrafts(settings().read(keyOf(form))).record(nameOf(form)).members);

function draftFiles(): DraftFiles {
  serviceRegistry.registerLazyIfAbsent(DraftFiles, () => new DraftFiles());
  return serviceRegistry.get(DraftFiles);
}

/** The names of the user's forms that have a draft. */
export function listFormDrafts(): string[] {
  const start = nameOf("");
  const names = Object.keys(parseDrafts(settings().read(formDraftsKey)).members);
  return names.filter((name) => name.startsWith(start)).map((name) => name.slice(start.length));
}

/** What the user has written into a form and not sent yet. Files that this window hasn't had yet are left out. */
export function readFormDraft(form: string): object {
  const entries = readStored(form).map(([name, value]) => {
    const path = DraftFiles.pathIn(value);
    return [name, path ? draftFiles().find(path) : value];
  });
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
}

/** As `readFormDraft`, with all files and changes: also those of an earlier start of the app or of another window. */
export async function loadFormDraft(form: string): Promise<object> {
  await settings().reload(keyOf(form));
  for (const [, value] of readStored(form)) await draftFiles().load(value);
  return readFormDraft(form);
}

/**
 * Calls the listener after another window of the app has changed or sent a draft, whichever it is, but for those of
 * secret forms. Gives back what ends that.
 */
export const onDraftChangedElsewhere = (listener: () => void): (() => void) =>
  settings().onChangedElsewhere(formDraftsKey, listener);

/**
 * Gives who has just signed in what was written before that. Where he has left something in the same form himself, it
 * waits until he signs in without that.
 */
export async function takeOverOpenDrafts(): Promise<void> {
  if (!settings().has(formDraftsKey)) return;
  const user = findWriter();
  await settings().update(formDraftsKey, (stored) => {
    const drafts = { ...parseDrafts(stored).members };
    for (const form of openForms) {
      const [begun, own, waiting] = [` ${form}`, `${user} ${form}`, `${user} ${form} waiting`];
      for (const name of [begun, waiting]) {
        const draft = drafts[name];
        delete drafts[name];
        if (draft) drafts[own in drafts ? waiting : own] = draft;
      }
    }
    return JSON.stringify(drafts);
  });
}

/** Fails while the phone has no room for what has been written: it then ends with the app. */
export const storeFormDraftsAgain = (): Promise<void> =>
  settings().storeAgain([formDraftsKey, secretDraftsKey]);

/** Without entries, the form has no draft any more. Fails when the phone has no room for it. */
export async function storeFormDraft(form: string, entries?: object): Promise<void> {
  const name = nameOf(form);
  const files = draftFiles();
  const work: (Promise<void> | undefined)[] = [];
  const draft: Record<string, unknown> = { ...entries };
  for (const [entry, value] of Object.entries(draft)) {
    if (!(value instanceof File)) continue;
    const kept = files.keep(value);
    draft[entry] = kept.entry;
    work.push(kept.written);
  }
  const paths = new Set(Object.values(draft).map(DraftFiles.pathIn));
  for (const [entry, value] of readStored(form)) {
    const path = DraftFiles.pathIn(value);
    if (!path || paths.has(path)) continue;
    // What has not been read yet cannot have been taken out.
    if (entries && !draft[entry] && !files.find(path)) draft[entry] = value;
    else work.push(files.drop(path));
  }
  const change = (drafts: SettingsValue | undefined) =>
    JSON.stringify({ ...parseDrafts(drafts).members, [name]: entries && draft });
  const key = keyOf(form);
  const stored =
    key === secretDraftsKey
      ? settings().write(key, change(settings().read(key)))
      : // Another window may store the draft of another form at the same time. It can't do so with what is encrypted.
        settings().update(key, change);
  await Promise.all([stored, ...work]);
}
