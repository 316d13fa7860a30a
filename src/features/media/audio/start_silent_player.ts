import { DatabaseProvider } from "../../../core/database/database_provider";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { openMemoryEngine } from "../../../platform/database/open_memory_engine";
import { MemoryFiles } from "../../../platform/files/memory_files";
import { MemorySettingsStorage } from "../../../platform/settings_storage/memory_settings_storage";
import { type AudioFailure, AudioPlayerService } from "./audio_player_service";
import { SilentAudio } from "./silent_audio";

/**
 * For unit tests: the app's player with a database in memory. It plays `length` seconds of whatever it is given,
 * silently, while `audio.elapse` lets the time pass.
 */
export async function startSilentPlayer(
  lengthOf: ConstructorParameters<typeof SilentAudio>[0] = () => 600,
  findFile: (link: string) => Promise<Blob | undefined> = async () => undefined,
) {
  if (!serviceRegistry.has(DatabaseProvider)) {
    const settings = await SettingsStore.open(new MemorySettingsStorage());
    const provider = new DatabaseProvider(await openMemoryEngine(), settings, new MemoryFiles());
    serviceRegistry.registerInstanceIfAbsent(DatabaseProvider, provider);
  }
  const failures: AudioFailure[] = [];
  const elements: SilentAudio[] = [];
  const createAudio = () => {
    const audio = new SilentAudio(lengthOf);
    elements.push(audio);
    return audio;
  };
  const player = new AudioPlayerService(createAudio, findFile, (failure) => failures.push(failure));
  serviceRegistry.registerInstanceIfAbsent(AudioPlayerService, player);
  return { player, audio: elements[0]!, failures };
}
