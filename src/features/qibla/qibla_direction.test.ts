import { Coordinates, Qibla } from "adhan";
import { expect, it } from "vitest";
import { cities } from "../../../data/cities";
import { isAtKaaba, qiblaDirection } from "./qibla_direction";

it("agrees with another reckoning in every city", () => {
  const differences = cities.map(([, , name, latitude, longitude]) => {
    const turn = Math.abs(
      qiblaDirection({ latitude, longitude }) - Qibla(new Coordinates(latitude, longitude)),
    );
    // Their Kaaba lies some metres beside ours, which turns the direction in Mecca itself.
    return name === "مکه" ? 0 : Math.min(turn, 360 - turn);
  });
  expect(Math.max(...differences)).toBeLessThan(0.1);
  expect(Math.round(qiblaDirection({ latitude: 35.6892, longitude: 51.389 }))).toBe(218);
});

it("knows places due north and south, and the Kaaba itself", () => {
  const longitude = 39.8261809912446;
  expect(qiblaDirection({ latitude: 10, longitude })).toBeCloseTo(0);
  expect(qiblaDirection({ latitude: 60, longitude })).toBeCloseTo(180);
  expect(isAtKaaba({ latitude: 21.4225, longitude: 39.8262 })).toBe(true);
  expect(isAtKaaba({ latitude: 21.43, longitude: 39.8262 })).toBe(false);
});
