import type { StandIn } from "../stand_in";

const sounds = [
  { type: 0, reader: "صوت آزمایشی اذان ۱", seconds: 40 },
  { type: 0, reader: "صوت آزمایشی اذان ۲", seconds: 60 },
  { type: 1, reader: "صوت آزمایشی یادآوری", seconds: 5 },
];

export function addAzanRoutes(service: StandIn): void {
  service.get("azan/azanApi/getAzans", (context) =>
    sounds.map(({ type, reader, seconds }, place) => ({
      type,
      reader,
      voice: service.addressOf(context, `sounds/${seconds}/azan_${place}.mp3`),
    })),
  );
}
