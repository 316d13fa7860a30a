import { type LngLat, Map as MapView, Marker, setWorkerUrl } from "maplibre-gl";
import workerUrl from "maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url";
import { useEffect, useRef, useState } from "react";
import "maplibre-gl/dist/maplibre-gl.css";
import { text } from "../../../l10n/texts";
import type { Position } from "../../../platform/position/position";
import { LoadingView } from "../../../ui/feedback/loading_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { MapStyle } from "./load_map_style";
import styles from "./qibla_map.module.css";
import { showDirectionDialog } from "./show_direction_dialog";

export { loadMapStyle } from "./load_map_style";

setWorkerUrl(workerUrl);

/** Tehran, until it is known where the user is. */
const firstPlace: Position = { latitude: 35.72195671202367, longitude: 51.33324741550558 };

/** From farther away, a finger covers whole countries. */
const smallestZoom = 3;

const timeForSecondTap = 300;

interface QiblaMapProps {
  style: MapStyle;
  /** Where the user is, once that is known. */
  position: Position | undefined;
}

/** A map with north up. */
export function QiblaMap({ style, position }: QiblaMapProps) {
  const box = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<MapView>();
  const [isDrawn, setIsDrawn] = useState(false);
  const isTouched = useRef(false);
  useEffect(() => {
    const opened = openMap(box.current!, style);
    opened.once("load", () => setIsDrawn(true));
    setMap(opened);
    const stopListening = onSingleTap(opened, (place) => showDirectionFrom(opened, place));
    return () => {
      stopListening();
      opened.remove();
    };
  }, [style]);
  useEffect(() => {
    if (!map || !position) return;
    const center: [number, number] = [position.longitude, position.latitude];
    const element = document.createElement("span");
    element.className = styles.user!;
    const marker = new Marker({ element }).setLngLat(center).addTo(map);
    // Whoever has touched the map looks where he wants.
    if (!isTouched.current) map.easeTo({ center });
    return () => void marker.remove();
  }, [map, position]);
  return (
    <div className={styles.page}>
      <div
        ref={box}
        className={styles.map}
        onPointerDown={() => {
          isTouched.current = true;
        }}
      />
      {!isDrawn && (
        <div className={styles.waiting}>
          <LoadingView />
        </div>
      )}
    </div>
  );
}

function openMap(container: HTMLElement, { style, zoom, largestZoom }: MapStyle): MapView {
  const map = new MapView({
    container,
    style,
    center: [firstPlace.longitude, firstPlace.latitude],
    zoom,
    maxZoom: largestZoom,
    dragRotate: false,
    attributionControl: { compact: true, customAttribution: [] },
    locale: { "Map.Title": text("on_the_map") },
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  return map;
}

/** Tells of a tap once it can't be the first of two any more, which bring the map nearer. */
function onSingleTap(map: MapView, listener: (place: LngLat) => void): () => void {
  let tap: ReturnType<typeof setTimeout>;
  const forget = () => clearTimeout(tap);
  map.on("click", ({ lngLat }) => {
    forget();
    tap = setTimeout(() => listener(lngLat.wrap()), timeForSecondTap);
  });
  map.on("zoomstart", forget);
  return forget;
}

function showDirectionFrom(map: MapView, place: LngLat): void {
  if (map.getZoom() < smallestZoom) {
    showToastMessage(text("zoom_notice"));
    return;
  }
  // The compass opens in the middle of the screen: there the place has to be.
  const { top, height } = map.getContainer().getBoundingClientRect();
  map.easeTo({ center: place, offset: [0, innerHeight / 2 - (top + height / 2)], bearing: 0, pitch: 0 });
  showDirectionDialog({ latitude: place.lat, longitude: place.lng });
}
