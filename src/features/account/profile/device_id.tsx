import { getDeviceId } from "../../../core/session/device_id";
import { copyText } from "../../../platform/sharing/copy_text";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import styles from "./device_id.module.css";

/** The number by which the support finds this installation. A tap copies it. */
export function DeviceId() {
  return (
    <div className={styles.device}>
      <Text size={10} color="muted">
        Device ID
      </Text>
      <Pressable className={styles.id} radius={12} lang="en" onPress={() => copyText(getDeviceId())}>
        <Icon name="copy" size={16} color="var(--accent-teal)" />
        {getDeviceId()}
      </Pressable>
    </div>
  );
}
