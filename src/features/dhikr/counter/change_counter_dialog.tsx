import { text } from "../../../l10n/texts";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { TextField } from "../../../ui/inputs/text_field";
import { useField } from "../../../ui/inputs/use_field";
import { useRoute } from "../../../ui/screen/route_context";
import type { CounterHolder } from "../counting/counter_holder";

/** Sets the number on the counter. */
export function ChangeCounterDialog({ counter }: { counter: CounterHolder }) {
  const dialog = useRoute();
  const { field, setError } = useField();
  const apply = () => {
    const { target } = counter.state.session;
    const count = Number(field.value);
    if (target !== undefined && count > target) return setError(text("dhikr_target_error_message"));
    if (field.value !== "") counter.setCount(count);
    dialog.close();
  };
  return (
    <TitledDialog title={text("change_counter")} actionLabel={text("confrimSave")} onAction={apply}>
      <TextField
        {...field}
        label={text("recitation_count")}
        digits
        maxLength={7}
        autoFocus
        onSubmit={apply}
      />
    </TitledDialog>
  );
}
