import type { JsonRecord } from "../../../core/api/json_record";
import { buildSettings } from "../../../core/build_settings";
import { parseSecureAddress } from "../../../core/links/parse_secure_address";
import { parseUrl } from "../../../platform/links/parse_url";

interface RecitationQuality {
  readonly link: string;
  readonly bitrate: 64 | 128 | 320;
}

/** Somebody's recitation of a prayer. */
export interface PrayerRecitation {
  readonly link: string;
  readonly reciter?: string;
  /** What can be downloaded. */
  readonly qualities: readonly RecitationQuality[];
}

export function readPrayerRecitation(json: JsonRecord): PrayerRecitation | undefined {
  const link = buildMediaLink(json.text("voice"));
  if (!link) return undefined;
  const links = [
    { link: buildMediaLink(json.text("voice_64")), bitrate: 64 },
    { link: buildMediaLink(json.text("voice_128")), bitrate: 128 },
    { link, bitrate: 320 },
  ] as const;
  return {
    link,
    reciter: json.record("reader").text("name"),
    qualities: links.filter((quality): quality is RecitationQuality => !!quality.link?.endsWith(".mp3")),
  };
}

/** The address of a recording. Packages name it by its path on the media host. */
function buildMediaLink(voice: string | undefined): string | undefined {
  if (!voice) return undefined;
  return parseSecureAddress(parseUrl(voice, buildSettings.mediaOrigin)?.href)?.href;
}
