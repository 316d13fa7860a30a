import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl, type QueryParameters } from "../../core/api/api_url";
import { JsonRecord } from "../../core/api/json_record";
import { readAnswerList } from "../../core/api/read_answer";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../core/registry/service_registry";
import { hasAccessToken } from "../../core/session/session_tokens";
import type { SettingsKey } from "../../core/settings/settings_keys";
import { SettingsStore } from "../../core/settings/settings_store";
import { findContentList } from "../content/start";
import { type HomePage, readHomePage } from "./records/home_page";
import { type AppsSection, readAppsSection } from "./records/home_section";
import { type PinnedApp, pinnedAppToJson, readPinnedApp } from "./records/pinned_app";

const pageKey = "sections_response_cache";
const pinsKey = "pinned_apps_response_cache";
/** Many times as long as any that a page could show. */
const longestCopy = 2_000_000;
const contentsOnPage = { portal_id: 21, count: 12 };

/**
 * What the service puts on the home page, and the copy of it with which the app starts. The copy lies in the
 * settings: they are in memory before the first picture.
 */
export class HomeRepository {
  readonly #client = serviceRegistry.get(ApiClient);
  readonly #settings = serviceRegistry.get(SettingsStore);

  /** The page as last shown. A copy that cannot be read counts as none. */
  readStoredPage(): HomePage | undefined {
    try {
      const stored = this.#readStored(pageKey);
      return stored && readHomePage(stored);
    } catch (error) {
      handleGlobalException(error);
      return undefined;
    }
  }

  readStoredPins(): PinnedApp[] {
    return this.#readStored(pinsKey)?.records("pins", (pin) => readPinnedApp(pin)) ?? [];
  }

  storePins(pins: readonly PinnedApp[]): void {
    this.#store(pinsKey, { pins: pins.map(pinnedAppToJson) });
  }

  /** The page as it is now. What stands beside the sections stays as last shown where its request fails. */
  async fetchPage(): Promise<HomePage> {
    const stored = this.#readStored(pageKey);
    const path = "homePage/sectionsApi/getSectoins/";
    const [sections, mainSlider, contents] = await Promise.all([
      this.#getHome(path, { is_absulote: false }).then((json) => json.list("data")),
      this.#getHome(path, { is_absulote: true }).then(
        (json) => json.records("data", (slider) => slider.list("banners"))[0] ?? [],
        () => stored?.list("mainSlider"),
      ),
      this.#getContents().catch(() => stored?.list("contents")),
    ]);
    if (!sections) throw new Error("The answer has no sections");
    const page = readHomePage(new JsonRecord({ sections, mainSlider, contents }));
    // An empty page or list takes nothing from the copy, but a page without a slider does: it has ended.
    const copy = { ...stored?.members };
    if (sections.length > 0) Object.assign(copy, { sections, mainSlider });
    if (contents && contents.length > 0) copy.contents = contents;
    this.#store(pageKey, copy);
    return page;
  }

  /** The user's pins, or those that the service gives to everyone. It fails when either cannot be told. */
  async fetchPins(): Promise<PinnedApp[]> {
    const [own, operators] = await Promise.all([
      hasAccessToken() ? this.#fetchOwnPins() : [],
      this.fetchOperatorPins(),
    ]);
    const pins = [...(own.length > 0 ? own : operators)].sort((one, other) => one.weight - other.weight);
    const [first] = operators;
    return first ? [first, ...pins.filter(({ id }) => id !== first.id)] : pins;
  }

  async fetchOperatorPins(): Promise<PinnedApp[]> {
    const json = await this.#getHome("homePage/adminPinApi/getOperatorPinApi/");
    return readAnswerList(json, (pin) => readPinnedApp(pin, true));
  }

  async #fetchOwnPins(): Promise<PinnedApp[]> {
    const json = await this.#getHome("homePage/pinApi/getPins/");
    return readAnswerList(json, (pin) => readPinnedApp(pin));
  }

  /** All apps that can be pinned. */
  async fetchApps(): Promise<AppsSection[]> {
    const json = await this.#getHome("homePage/appApi/getSectoinApps/");
    return readAnswerList(json, readAppsSection).filter(({ items }) => items.length > 0);
  }

  async pin(appId: number): Promise<void> {
    const url = buildApiUrl("homePage/pinApi/addPinApps/");
    await this.#client.postApiRequest(url, { id: appId });
  }

  async unpin(appId: number): Promise<void> {
    const url = buildApiUrl("homePage/pinApi/deletePinApp/");
    await this.#client.deleteApiRequest(url, { app_id: appId });
  }

  /** Makes these the user's own pins, in this order. */
  async savePins(pins: readonly PinnedApp[]): Promise<void> {
    const url = buildApiUrl("homePage/pinApi/addPins/");
    const data = pins.map(({ id }, place) => ({ app_id: id, weight: place + 1 }));
    await this.#client.postApiRequest(url, { data });
  }

  async #getHome(path: string, query?: QueryParameters): Promise<JsonRecord> {
    return (await this.#client.getApiRequest(buildApiUrl(path), { query })).json;
  }

  async #getContents(): Promise<readonly unknown[]> {
    const url = buildApiUrl("content/contentApi/getContents/");
    return findContentList((await this.#client.getApiRequest(url, { query: contentsOnPage })).json);
  }

  #readStored(key: SettingsKey): JsonRecord | undefined {
    return JsonRecord.parse(this.#settings.readText(key) ?? "");
  }

  /** Without a copy the app only starts slower, and so it does with one that is too long. */
  #store(key: SettingsKey, value: object): void {
    const text = JSON.stringify(value);
    if (text.length <= longestCopy && text !== this.#settings.readText(key)) {
      this.#settings.write(key, text).catch(handleGlobalException);
    }
  }
}
