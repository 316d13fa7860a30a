import { useState } from "react";
import { text } from "../../../l10n/texts";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { CheckBox } from "../../../ui/inputs/check_box";
import { TextField } from "../../../ui/inputs/text_field";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { Sin } from "../records/programme";
import type { CreateProgrammeHolder } from "./create_programme_holder";
import styles from "./create_programme_screen.module.css";

interface SinDialogProps {
  holder: CreateProgrammeHolder;
  sins: readonly Sin[];
}

/** Lets the user choose a sin or name another one. */
export const showSinDialog = (props: SinDialogProps) => showAppDialog<void>(() => <SinDialog {...props} />);

function SinDialog({ holder, sins }: SinDialogProps) {
  const dialog = useRoute<void>();
  const { isAdding } = useHolderState(holder);
  const [chosen, setChosen] = useState(holder.state.sin);
  const [name, setName] = useState("");
  const toggle = (sin: Sin) => {
    setChosen(chosen?.id === sin.id ? undefined : sin);
    setName("");
  };
  const type = (typed: string) => {
    setName(typed);
    setChosen(undefined);
  };
  const confirm = async () => {
    if (!chosen && !name.trim()) return showToastMessage(text("please_select_sin_type"));
    try {
      if (chosen) holder.chooseSin(chosen);
      else if (!(await holder.addSin(name.trim()))) return;
      dialog.close();
    } catch {
      showToastMessage(text("error_occurred"));
    }
  };
  return (
    <TitledDialog
      title={text("choose_sin_type")}
      actionLabel={text("confirm_btn")}
      onAction={confirm}
      busy={isAdding}
    >
      <div className={styles.sins}>
        {sins.map((sin) => (
          <CheckBox
            key={sin.id}
            checked={chosen?.id === sin.id}
            offFill="var(--card-surface)"
            onChange={() => toggle(sin)}
          >
            {sin.name ?? text("no_translate")}
          </CheckBox>
        ))}
      </div>
      <div className={styles.ownSin}>
        <TextField label={text("type_sin_title")} value={name} onChange={type} onSubmit={confirm} />
      </div>
    </TitledDialog>
  );
}
