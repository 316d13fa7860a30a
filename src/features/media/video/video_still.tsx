import { useEffect, useRef, useState } from "react";
import { Skeleton } from "../../../ui/lists/skeleton";
import { webAddress } from "../web_address";
import styles from "./video_still.module.css";

/** The first picture of a video, which stands for it. It is asked for when it comes near the view. */
export function VideoStill({ link }: { link: string }) {
  const video = useRef<HTMLVideoElement>(null);
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const element = video.current!;
    const address = webAddress(link);
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting || !address) return;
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
  }, [link]);
  return (
    <div className={styles.still} aria-hidden="true">
      {!shown && <Skeleton height="100%" radius={0} />}
      <video
        ref={video}
        className={styles.picture}
        muted
        playsInline
        preload="metadata"
        onLoadedData={() => setShown(true)}
      />
    </div>
  );
}
