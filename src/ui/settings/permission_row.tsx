import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { Row } from "../lists/row";

interface PermissionRowProps {
  title: string;
  granted: boolean;
  onPress: () => unknown;
}

/** A permission and whether it is granted; one that is takes no taps. */
export function PermissionRow({ title, granted, onPress }: PermissionRowProps) {
  return (
    <Row
      icon="setting_4"
      iconColor="var(--accent-teal)"
      title={title}
      trailing={
        granted ? (
          <Icon name="check" size={11} color="var(--accent-teal)" label={text("enabled")} />
        ) : undefined
      }
      onPress={granted ? undefined : onPress}
      padding="12px"
      radius={15}
    />
  );
}
