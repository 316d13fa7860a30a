import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Chip } from "../../../ui/controls/chip";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import type { QuranTextSearchHolder } from "./quran_text_search_holder";
import styles from "./show_fields_dialog.module.css";

const fields = ["verse", "translate"] as const;
type Field = (typeof fields)[number];

/** Lets the user choose between the verses and their translation, or both. */
export const showFieldsDialog = (holder: QuranTextSearchHolder) =>
  showAppDialog(() => <FieldsDialog holder={holder} />);

function FieldsDialog({ holder }: { holder: QuranTextSearchHolder }) {
  const dialog = useRoute();
  const [chosen, setChosen] = useState(() => fields.filter((field) => holder.state.fields.includes(field)));
  /** One of them stays chosen: the last one to go brings back the other. */
  const toggle = (field: Field) =>
    setChosen(
      fields.filter((other) =>
        other === field ? !chosen.includes(field) : chosen.includes(other) || chosen.includes(field),
      ),
    );
  const confirm = () => {
    dialog.close();
    void holder.chooseFields(chosen);
  };
  return (
    <TitledDialog
      icon="search"
      title={text("search_from")}
      actionLabel={text("confrimSave")}
      onAction={confirm}
    >
      <div className={styles.fields}>
        {fields.map((field) => (
          <Chip key={field} selected={chosen.includes(field)} onPress={() => toggle(field)}>
            {text(field === "verse" ? "verses" : "translate")}
          </Chip>
        ))}
      </div>
    </TitledDialog>
  );
}
