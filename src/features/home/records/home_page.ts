import type { JsonRecord } from "../../../core/api/json_record";
import { readContentSummary } from "../../content/start";
import { type HomeBanner, type HomeSection, readHomeBanner, readHomeSection } from "./home_section";

export interface HomePage {
  /** The pictures at the top. */
  readonly slider: readonly HomeBanner[];
  readonly sections: readonly HomeSection[];
}

/** Puts the page together from the service's lists. Sections with nothing in them are left out. */
export function readHomePage(json: JsonRecord): HomePage {
  const sections = json.records("sections", readHomeSection);
  const contents = json.records("contents", readContentSummary);
  const place = sections.findIndex(({ kind }) => kind === "contents");
  if (place >= 0) sections[place] = { ...sections[place]!, kind: "contents", items: contents };
  return {
    slider: json.records("mainSlider", readHomeBanner),
    sections: sections.filter(({ items }) => items.length > 0),
  };
}
