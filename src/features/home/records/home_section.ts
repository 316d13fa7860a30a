import type { JsonRecord } from "../../../core/api/json_record";
import type { ContentSummary } from "../../content/start";
import { type HomeApp, readGradient, readHomeApp } from "./home_app";

interface SectionHead {
  readonly id: number;
  readonly name?: string;
  /** The address of a picture. */
  readonly icon?: string;
}

export interface AppsSection extends SectionHead {
  readonly kind: "apps";
  readonly items: readonly HomeApp[];
}

export interface BannersSection extends SectionHead {
  readonly kind: "banners";
  readonly items: readonly HomeBanner[];
}

export interface ContentsSection extends SectionHead {
  readonly kind: "contents";
  readonly items: readonly ContentSummary[];
}

/** A part of the home page. */
export type HomeSection = AppsSection | BannersSection | ContentsSection;

/** A picture that opens an app or a page on the web. */
export interface HomeBanner {
  readonly id: number;
  readonly image: string;
  readonly address?: string;
  readonly app?: HomeApp;
}

/** A section as the service lists it; nothing for a kind of later builds. Contents come in an answer of their own. */
export function readHomeSection(json: JsonRecord): HomeSection | undefined {
  switch (json.integer("type")) {
    case 0:
      return readAppsSection(json);
    case 1:
      return { ...readHead(json), kind: "banners", items: json.records("banners", readHomeBanner) };
    case 2:
      return { ...readHead(json), kind: "contents", items: [] };
    default:
      return undefined;
  }
}

/** Apps by their weight. Those of a section with colours of its own take these. */
export function readAppsSection(json: JsonRecord): AppsSection {
  const colors = readGradient(json);
  const apps = json
    .records("apps", readHomeApp)
    .map((app) => (colors ? { ...app, colors } : app))
    .sort((one, other) => one.weight - other.weight);
  return { ...readHead(json), kind: "apps", items: apps };
}

const readHead = (json: JsonRecord): SectionHead => ({
  id: json.integer("id") ?? 0,
  name: json.text("name"),
  icon: json.address("icon"),
});

export function readHomeBanner(json: JsonRecord): HomeBanner | undefined {
  const image = json.address("image");
  if (!image) return undefined;
  const app = json.has("app") ? readHomeApp(json.record("app")) : undefined;
  return { id: json.integer("id") ?? 0, image, address: json.address("urlAddress"), app };
}
