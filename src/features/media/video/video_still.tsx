import { useEffect, useRef } from "react";
import { webAddress } from "../../../core/links/web_address";
import { Skeleton } from "../../../ui/lists/skeleton";
import { usePictureLoad } from "../../../ui/media/use_picture_load";
import styles from "./video_still.module.css";

/** The first picture of a video, which stands for it. It is asked for when it comes near the view. */
export function VideoStill({ link }: { link: string }) {
  const video = useRef<HTMLVideoElement>(null);
  const address = webAddress(link);
  const load = usePictureLoad();
  const status = address ? load.status : "failed";
  const hasFailed = status === "failed";
  useEffect(() => {
    if (hasFailed) return;
    const element = video.current!;
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting) return;
        observer.disconnect();
        element.src = `${address}#t=0.1`;
      },
      { rootMargin: "200px" },
    );
    observer.observe(element);
    return () => {
      observer.disconnect();
      element.removeAttribute("src");
      element.load();
    };
  }, [address, hasFailed]);
  return (
    <div className={styles.still} aria-hidden="true">
      {status === "loading" && <Skeleton height="100%" radius={0} />}
      {!hasFailed && (
        <video
          ref={video}
          className={styles.picture}
          muted
          playsInline
          preload="metadata"
          onLoadedData={load.onLoad}
          onError={load.onError}
        />
      )}
    </div>
  );
}
