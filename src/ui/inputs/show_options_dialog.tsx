import { useState } from "react";
import { text } from "../../l10n/texts";
import type { IconName } from "../controls/icon";
import { showAppDialog } from "../feedback/show_dialog";
import { TitledDialog } from "../feedback/titled_dialog";
import { showToastMessage } from "../feedback/toast";
import { useRoute } from "../screen/route_context";
import { type Option, OptionBoxes } from "./option_boxes";
import styles from "./options_dialog.module.css";

interface OptionsDialogProps<Value> {
  title: string;
  icon?: IconName;
  options: readonly Option<Value>[];
  chosen?: readonly Value[];
  isSingle?: boolean;
  /** Whether at least one has to be chosen. */
  required?: boolean;
}

/** Lets the user choose several options. Gives nothing when the dialog is left without its button. */
export const showOptionsDialog = <Value extends string | number>(
  props: OptionsDialogProps<Value>,
): Promise<readonly Value[] | undefined> =>
  showAppDialog<readonly Value[]>(() => <OptionsDialog {...props} />).closed;

function OptionsDialog<Value extends string | number>({
  title,
  icon,
  options,
  chosen: chosenBefore = [],
  isSingle,
  required,
}: OptionsDialogProps<Value>) {
  const dialog = useRoute<readonly Value[]>();
  const [chosen, setChosen] = useState(chosenBefore);
  const confirm = () => {
    if (required && chosen.length === 0) showToastMessage(text("no_option_selected"));
    else dialog.close(chosen);
  };
  return (
    <TitledDialog title={title} icon={icon} actionLabel={text("confrimSave")} onAction={confirm}>
      <div className={styles.options}>
        <OptionBoxes options={options} chosen={chosen} onChange={setChosen} isSingle={isSingle} />
      </div>
    </TitledDialog>
  );
}
