import { createAppShortcut } from "../../../core/home_screen/shortcuts";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import { documentsFolder } from "../../../platform/files/private_files";
import { showToastMessage } from "../../../ui/feedback/toast";
import { type HomeApp, shortcutIdOf } from "../records/home_app";

/** Puts an app on the phone's home screen. */
export async function createHomeShortcut(app: HomeApp): Promise<void> {
  const hideProgress = showToastMessage("در حال ایجاد میانبر");
  const fail = (reason: string) => {
    hideProgress();
    showToastMessage(reason);
  };
  try {
    const iconPath = await prepareShortcutIcon(app);
    const shortcut = { id: shortcutIdOf(app), label: app.title, iconPath, actionKey: app.link };
    const isCreated = await createAppShortcut(shortcut);
    if (!isCreated) fail("این گوشی میانبر برنامه‌ها را نمی‌پذیرد.");
  } catch (error) {
    handleGlobalException(error);
    fail("برای ایجاد میانبر نیاز به اینترنت است.");
  }
}

/** The path of the icon's file. One that was made before is used again, also without a network. */
async function prepareShortcutIcon(app: HomeApp): Promise<string> {
  const files = openPrivateFiles();
  const name = app.icon.replaceAll("\\", "/").split("/").at(-1)!;
  const path = `${documentsFolder}/shortcuts/${name.replace(/\.svg$/, ".png")}`;
  if (!(await files.read(path))) {
    await files.write(path, await (name.endsWith(".svg") ? drawShortcutIcon(app) : fetchIcon(app.icon)));
  }
  return path;
}

async function fetchIcon(address: string): Promise<Blob> {
  const response = await fetch(address);
  if (response.status !== 200) throw new Error("Unavailable get icon.");
  return response.blob();
}

const [tileSize, iconSize] = [192, 90];

/** The icon in its colours in the middle of a white tile. */
async function drawShortcutIcon({ icon, colors }: HomeApp): Promise<Blob> {
  const picture = new Image(iconSize, iconSize);
  picture.crossOrigin = "anonymous";
  picture.src = icon;
  await picture.decode();

  const shape = new OffscreenCanvas(iconSize, iconSize);
  const shapeContext = shape.getContext("2d")!;
  shapeContext.drawImage(picture, 0, 0, iconSize, iconSize);
  if (colors) {
    const gradient = shapeContext.createLinearGradient(0, 0, 0, iconSize);
    colors.forEach((color, place) => {
      gradient.addColorStop(place, color);
    });
    shapeContext.globalCompositeOperation = "source-in";
    shapeContext.fillStyle = gradient;
    shapeContext.fillRect(0, 0, iconSize, iconSize);
  }

  const tile = new OffscreenCanvas(tileSize, tileSize);
  const context = tile.getContext("2d")!;
  context.fillStyle = "white";
  context.fillRect(0, 0, tileSize, tileSize);
  const edge = (tileSize - iconSize) / 2;
  context.drawImage(shape, edge, edge);
  return tile.convertToBlob({ type: "image/png" });
}
