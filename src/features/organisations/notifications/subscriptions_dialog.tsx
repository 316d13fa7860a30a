import { useState } from "react";
import { text } from "../../../l10n/texts";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { CheckBox } from "../../../ui/inputs/check_box";
import { useRoute } from "../../../ui/screen/route_context";
import type { OrganisationCategory } from "../records/organisation";
import styles from "./subscriptions_dialog.module.css";

interface SubscriptionsDialogProps {
  categories: readonly OrganisationCategory[];
  /** Their numbers; some may be of categories that are gone. */
  chosen: readonly number[];
  onConfirm: (chosen: readonly number[]) => unknown;
}

/** The categories of an organisation, each with a switch, and one for all. */
export function SubscriptionsDialog({ categories, chosen, onConfirm }: SubscriptionsDialogProps) {
  const dialog = useRoute();
  const all = categories.map(({ id }) => id);
  const [wanted, setWanted] = useState(() => all.filter((id) => chosen.includes(id)));
  const toggle = (id: number) => setWanted(all.filter((one) => (one === id) !== wanted.includes(one)));
  const confirm = () => {
    dialog.close();
    return onConfirm(wanted);
  };
  return (
    <TitledDialog
      hideHeader
      title={text("enable_notification")}
      actionLabel={text("confirm_btn")}
      onAction={confirm}
    >
      <div className={styles.choices}>
        <CheckBox checked={wanted.length > 0} onChange={(isOn) => setWanted(isOn ? all : [])}>
          <strong>{text("enable_notification")}</strong>
        </CheckBox>
        {categories.map(({ id, name }) => (
          <CheckBox key={id} checked={wanted.includes(id)} onChange={() => toggle(id)}>
            {name}
          </CheckBox>
        ))}
      </div>
    </TitledDialog>
  );
}
