import { Icon } from "../controls/icon";
import styles from "./avatar.module.css";
import { Picture } from "./picture";

interface AvatarProps {
  src: string | undefined;
  /** The name of who or what is shown. */
  alt?: string;
  size?: number;
  verified?: boolean;
}

/** The round picture of a person or an organisation. */
export function Avatar({ src, alt, size = 40, verified }: AvatarProps) {
  const badgeSize = size < 60 ? 15 : 18;
  return (
    <div className={styles.avatar} style={{ width: size, height: size }}>
      <Picture
        src={src}
        alt={alt}
        width={size}
        height={size}
        radius={size / 2}
        failure={<Icon name="profile_3" size={size / 2} />}
      />
      {verified && (
        <span className={styles.badge} style={{ width: badgeSize, height: badgeSize }}>
          <Icon name="check" size={badgeSize - 8} color="white" />
        </span>
      )}
    </div>
  );
}
