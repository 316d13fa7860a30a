import type { CSSProperties } from "react";
import { parseUrl } from "../../../platform/links/parse_url";
import { Picture } from "../../../ui/media/picture";
import { usePictureLoad } from "../../../ui/media/use_picture_load";
import type { Gradient } from "../records/home_app";
import styles from "./app_icon.module.css";

interface AppIconProps {
  /** The address of a picture. One that ends in ".svg" is drawn in the colours. */
  src: string;
  size: number;
  colors?: Gradient;
}

export function AppIcon(props: AppIconProps) {
  return <LoadingIcon key={props.src} {...props} />;
}

function LoadingIcon({ src, size, colors }: AppIconProps) {
  const { status, onLoad, onError } = usePictureLoad();
  const url = parseUrl(src, document.baseURI);
  if (!colors || !url?.pathname.endsWith(".svg") || status === "failed") {
    return <Picture src={src} width={size} height={size} radius={size * 0.35} fit="contain" />;
  }
  const look = {
    width: size,
    height: size,
    "--shape": `url("${url.href}")`,
    "--top": colors[0],
    "--bottom": colors[1],
  } as CSSProperties;
  return (
    <span className={styles.icon} style={look} data-loaded={status === "loaded" || undefined}>
      {/* A mask tells nobody how it has loaded, and some services do not let it. */}
      <img src={url.href} alt="" loading="lazy" crossOrigin="anonymous" onLoad={onLoad} onError={onError} />
    </span>
  );
}
