import { useState } from "react";
import { text } from "../../../l10n/texts";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { TextField } from "../../../ui/inputs/text_field";
import { useRoute } from "../../../ui/screen/route_context";
import type { CounterHolder } from "../counting/counter_holder";

/** Sets the number on the counter. */
export function ChangeCounterDialog({ counter }: { counter: CounterHolder }) {
  const dialog = useRoute();
  const [digits, setDigits] = useState("");
  const [error, setError] = useState<string>();
  const change = (typed: string) => {
    setDigits(typed);
    setError(undefined);
  };
  const apply = () => {
    const { target } = counter.state.session;
    const count = Number(digits);
    if (target !== undefined && count > target) return setError(text("dhikr_target_error_message"));
    if (count > 0) counter.setCount(count);
    dialog.close();
  };
  return (
    <TitledDialog title={text("change_counter")} actionLabel={text("confrimSave")} onAction={apply}>
      <TextField
        label={text("recitation_count")}
        value={digits}
        onChange={change}
        digits
        maxLength={7}
        autoFocus
        error={error}
        onSubmit={apply}
      />
    </TitledDialog>
  );
}
