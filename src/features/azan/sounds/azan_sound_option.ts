import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { parseServiceAddress } from "../../../core/links/parse_secure_address";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { text } from "../../../l10n/texts";
import { type DownloadRequest, downloadManager } from "../../downloads";
import { soundFileUri } from "./open_sound";
import { defaultSoundUri, type SoundKind, soundKinds } from "./sound_kinds";

/** A sound to choose from. */
export interface AzanSoundOption {
  /** "asset:///" and its path for one of the app's own, "file:///" for a downloaded one, or the service's address. */
  readonly uri: string;
  readonly title: string;
}

/** A sound of the service, which must be downloaded before it can ring. */
export const isRemoteSound = ({ uri }: AzanSoundOption): boolean => /^https?:/.test(uri);

export const builtInSounds = (): AzanSoundOption[] => [
  { uri: defaultSoundUri, title: text("default_sound") },
];

/** What can ring without a network. */
export async function listLocalSounds(kind: SoundKind): Promise<AzanSoundOption[]> {
  const records = await downloadManager().listDownloadedFilesByTag(soundKinds[kind].tag);
  const downloaded = records.map(({ filePath, label }) => ({
    uri: soundFileUri(filePath),
    title: label ?? "",
  }));
  return withoutRepeatedTitles([...builtInSounds(), ...downloaded]);
}

/** The service's sounds of both kinds. */
export async function fetchServerSounds(): Promise<Record<SoundKind, AzanSoundOption[]>> {
  const url = buildApiUrl("azan/azanApi/getAzans/", { lang: true });
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url);
  const read = (kind: SoundKind) =>
    json.records("data", (sound) => {
      const uri = parseServiceAddress(sound.text("voice"))?.href;
      const title = sound.text("reader");
      return sound.integer("type") === soundKinds[kind].type && uri && title ? { uri, title } : undefined;
    });
  return { azan: read("azan"), reminder: read("reminder") };
}

/** A downloaded sound stands in the place of the service's, which has the same title. */
export function withoutRepeatedTitles(options: readonly AzanSoundOption[]): AzanSoundOption[] {
  const titles = options.map(({ title }) => title.trim());
  return options.filter((_, place) => titles.indexOf(titles[place]!) === place);
}

/** For the download of a service's sound. One that is on the phone already is not fetched again. */
export const soundDownload = (kind: SoundKind, { uri, title }: AzanSoundOption): DownloadRequest => ({
  link: uri,
  label: title,
  tag: soundKinds[kind].tag,
  folder: soundKinds[kind].folder,
  options: { healthCheckStrategy: "checkSize", conflictStrategy: "abort" },
});

/** Downloads a service's sound and gives it as it then lies on the phone, or nothing when that failed. */
export async function downloadSound(
  kind: SoundKind,
  option: AzanSoundOption,
): Promise<AzanSoundOption | undefined> {
  const manager = downloadManager();
  const { status } = await manager.startDownloadTask(soundDownload(kind, option));
  if (status !== "complete") return undefined;
  const records = await manager.listDownloadedFilesByTag(soundKinds[kind].tag);
  const record = records.find(({ link }) => link === option.uri);
  return record && { ...option, uri: soundFileUri(record.filePath) };
}
