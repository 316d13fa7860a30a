import { pushScreenRoute } from "../../../core/navigation/navigation";
import { type TextKey, text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { TextField } from "../../../ui/inputs/text_field";
import { useNumber } from "../../../ui/inputs/use_number";
import { useHolderState } from "../../../ui/screen/use_holder";
import { CounterPanel } from "../counter/counter_panel";
import { type BuiltInDhikr, builtInDhikr } from "../counting/built_in_sessions";
import type { DhikrChoiceHolder } from "./dhikr_choice_holder";
import styles from "./dhikr_choice_sheet.module.css";
import { SavedDhikrList } from "./saved_dhikr_list";

const labels: Readonly<Record<BuiltInDhikr, () => string>> = {
  daily: () => text("daily_dhikr"),
  salawat: () => text("salawat"),
  tasbihat: () => text("tasbihat"),
};

const direction = (icon: IconName, name: TextKey) => (
  <>
    <Icon name={icon} size={16} />
    {text(name)}
  </>
);

/** The panel over the counter in which the next run is put together. */
export function DhikrChoiceSheet({ holder }: { holder: DhikrChoiceHolder }) {
  const { isOpen, chosen } = useHolderState(holder);
  const isTasbihat = chosen.kind === "tasbihat";
  const target = useNumber(isTasbihat ? undefined : chosen.target, (target) => holder.setTarget(target));
  const add = async () => {
    const added = await pushScreenRoute("AddDhikrScreen");
    if (!added) return;
    await holder.reload();
    holder.chooseSaved(added);
  };
  return (
    <CounterPanel
      title={text("select_dhikr")}
      chosen={chosen.title}
      isOpen={isOpen}
      onToggle={() => holder.setOpen(!isOpen)}
    >
      <ChoiceTiles
        label={text("select_dhikr")}
        choices={builtInDhikr.map((value) => ({ value, label: labels[value]() }))}
        value={holder.builtIn}
        onChange={(dhikr) => holder.chooseBuiltIn(dhikr)}
        height={44}
        gap={6}
        outlined
      />
      <SavedDhikrList holder={holder} />
      <div className={styles.counting} inert={isTasbihat} data-dimmed={isTasbihat}>
        <TextField
          {...target}
          label={`${text("type_dhikr_number")} (${text("optional")})`}
          digits
          maxLength={7}
        />
        <ChoiceTiles
          label={text("recitation_count")}
          choices={[
            { value: "ascending", label: direction("arrow_up_circle", "incremental_counting") },
            {
              value: "descending",
              label: direction("arrow_down_circle", "decremental_counting"),
              disabled: !chosen.target,
            },
          ]}
          value={holder.method}
          onChange={(method) => holder.setMethod(method)}
          height={44}
          gap={6}
        />
      </div>
      <div className={styles.buttons}>
        <GradientButton label={text("start")} height={50} margin={0} onPress={() => holder.start()} />
        <GradientButton
          label={text("add_new_dhikr")}
          gradient="var(--blue-purple-gradient)"
          height={50}
          margin={0}
          onPress={add}
        />
      </div>
    </CounterPanel>
  );
}
