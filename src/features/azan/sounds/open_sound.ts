import { openPrivateFiles } from "../../../platform/files/open_private_files";

const assetPrefix = "asset:///assets";
const filePrefix = "file:///";

/** How the settings name a downloaded file. */
export const soundFileUri = (filePath: string): string => filePrefix + filePath;

/** The sound that the settings name. Nothing when its file is gone. */
export async function openSound(uri: string): Promise<Blob | undefined> {
  if (uri.startsWith(filePrefix)) return openPrivateFiles().read(uri.slice(filePrefix.length));
  if (!uri.startsWith(assetPrefix)) return undefined;
  const answer = await fetch(uri.slice(assetPrefix.length));
  // The app's own server answers with its first page where there is no such file.
  const isSound = answer.ok && answer.headers.get("Content-Type")?.startsWith("audio/");
  return isSound ? answer.blob() : undefined;
}
