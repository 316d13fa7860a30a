import { describeFault } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { TextField } from "../../../ui/inputs/text_field";
import { useField } from "../../../ui/inputs/use_field";
import { useRoute } from "../../../ui/screen/route_context";
import { DuplicateDhikrError, type SavedDhikr } from "../saved/saved_dhikr_store";
import type { DhikrChoiceHolder } from "./dhikr_choice_holder";

/** Corrects the text of a saved dhikr. */
export function EditDhikrTextDialog({ dhikr, holder }: { dhikr: SavedDhikr; holder: DhikrChoiceHolder }) {
  const dialog = useRoute();
  const { field, setError } = useField(dhikr.text);
  const save = async () => {
    const newText = field.value.trim();
    if (!newText) return setError(text("text_recitation_empty_error"));
    try {
      await holder.rename(dhikr, newText);
      dialog.close();
    } catch (failure) {
      if (failure instanceof DuplicateDhikrError) return setError(failure.message);
      handleGlobalException(failure);
      setError(describeFault(failure, text("unexpected_error")));
    }
  };
  return (
    <TitledDialog title={text("edit_dhikr")} actionLabel={text("confrimSave")} onAction={save}>
      <TextField {...field} label={text("enter_dhikr")} lines={3} maxLines={125} />
    </TitledDialog>
  );
}
