import type { CSSProperties, ReactNode } from "react";
import { parseUrl } from "../../platform/links/parse_url";
import { Icon } from "../controls/icon";
import { Skeleton } from "../lists/skeleton";
import { layGround } from "./lay_ground";
import styles from "./picture.module.css";
import { usePictureLoad } from "./use_picture_load";

export interface PictureProps {
  /** An address on the web or in the app. Of any other kind, it counts as one that cannot be loaded. */
  src: string | undefined;
  /** What a screen reader says; nothing for a picture that only adorns. */
  alt?: string;
  width?: number | string;
  height?: number | string;
  /** Width divided by height. With neither this nor a height the picture is as high as it is by nature. */
  ratio?: number;
  radius?: number;
  fit?: "cover" | "contain";
  /** Draws the picture in this one colour, for icons. */
  tint?: string;
  /** Stands in its place while it loads. */
  placeholder?: ReactNode;
  /** Stands in its place when it cannot be loaded. */
  failure?: ReactNode;
  /** Loads it at once, for the largest picture that a page begins with. */
  eager?: boolean;
  /** Lays white below it where it would be black on black, as drawings may be. */
  grounded?: boolean;
}

/** A picture from any address. Its place is kept while it loads, which it does when it comes near the view. */
export function Picture({ src, ...picture }: PictureProps) {
  return <LoadingPicture key={src} src={src} {...picture} />;
}

function LoadingPicture({
  src,
  alt = "",
  width,
  height,
  ratio,
  radius,
  fit = "cover",
  tint,
  placeholder = <Skeleton width="100%" height="100%" radius={0} />,
  failure = <Icon name="error" size={38} />,
  eager,
  grounded,
}: PictureProps) {
  const address = loadableAddress(src);
  const load = usePictureLoad();
  const status = address ? load.status : "failed";
  const isNatural = height === undefined && ratio === undefined;
  const frame = { width, height, aspectRatio: ratio, borderRadius: radius, "--tint": tint } as CSSProperties;
  return (
    <div
      className={[styles.frame, isNatural && styles.natural, tint && styles.tinted].filter(Boolean).join(" ")}
      style={frame}
      data-loaded={status === "loaded" || undefined}
    >
      {status === "loading" && placeholder}
      {status === "failed" ? (
        <div className={styles.failure} role="img" aria-label={alt} aria-hidden={!alt}>
          {failure}
        </div>
      ) : (
        <img
          className={styles.picture}
          style={{ objectFit: fit }}
          src={address}
          alt={alt}
          // A tinted one lies outside its frame, where the browser would wait for it to come near.
          loading={eager || tint ? "eager" : "lazy"}
          fetchPriority={eager ? "high" : undefined}
          decoding={eager || grounded ? "sync" : "async"}
          draggable={false}
          onLoad={({ currentTarget }) => {
            load.onLoad();
            if (grounded) layGround(currentTarget);
          }}
          onError={load.onError}
        />
      )}
    </div>
  );
}

const loadableProtocols = ["https:", "http:", "blob:"];

function loadableAddress(address: string | undefined): string | undefined {
  const url = address ? parseUrl(address, document.baseURI) : undefined;
  return url && loadableProtocols.includes(url.protocol) ? url.href : undefined;
}
