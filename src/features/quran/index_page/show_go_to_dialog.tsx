import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import { noPlaceChosen, readChosenPlaces } from "../place_chooser/place_choice";
import { PlaceChooser } from "../place_chooser/place_chooser";

/** Lets the user open any page, sura, hezb or juz. */
export const showGoToDialog = () => showAppDialog(() => <GoToDialog />);

function GoToDialog() {
  const dialog = useRoute();
  const [choice, setChoice] = useState(noPlaceChosen);
  const open = () => {
    const [number] = readChosenPlaces(choice) ?? [];
    if (!number) return;
    dialog.close();
    void pushScreenRoute("QuranReaderScreen", { [choice.kind]: number });
  };
  return (
    <TitledDialog icon="go_to" title={text("go_to")} actionLabel={text("confrimSave")} onAction={open}>
      <PlaceChooser isSingle choice={choice} onChange={setChoice} />
    </TitledDialog>
  );
}
