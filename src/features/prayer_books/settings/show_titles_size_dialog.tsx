import { useState } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { fontSizeWord } from "../../../ui/font_settings/font_size_scale";
import { Slider } from "../../../ui/inputs/slider";
import { SliderHead } from "../../../ui/inputs/slider_head";
import { useRoute } from "../../../ui/screen/route_context";
import { largestTitles, readTitlesSize, setTitlesSize, smallestTitles } from "./titles_size";

/** Lets the user choose how large the titles in the lists of the prayer books are. */
export function showTitlesSizeDialog(): void {
  const size = readTitlesSize();
  const allowed = Math.min(Math.max(size, smallestTitles), largestTitles);
  if (allowed !== size) setTitlesSize(allowed).catch(handleGlobalException);
  showAppDialog(() => <TitlesSizeDialog initial={allowed} />);
}

function TitlesSizeDialog({ initial }: { initial: number }) {
  const dialog = useRoute();
  const [size, setSize] = useState(initial);
  const range = largestTitles - smallestTitles;
  const word = fontSizeWord(size, range);
  return (
    <TitledDialog
      title={text("font_settings_for_the_supplications_list")}
      actionLabel={text("save")}
      onAction={async () => {
        await setTitlesSize(size);
        dialog.close();
      }}
    >
      <SliderHead label={text("font_weight_size")} icon="pin" value={word} />
      <Slider
        label={text("font_weight_size")}
        value={size - smallestTitles}
        max={range}
        valueText={word}
        onChange={(above) => setSize(above + smallestTitles)}
      />
    </TitledDialog>
  );
}
