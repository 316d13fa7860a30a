/*
 * Registers the routes for sample drawings, suras and sheets as SVG, sheets as PDF, sounds as MP3
 * and clips as MP4. Each route's pattern fixes the extension, and the handler takes a name or
 * numbers out of the last part of the address to look up or make the content. An undefined result
 * becomes a 404 in `found` before any answer is built.
 */
import { existsSync, openAsBlob } from "node:fs";
import { fileURLToPath } from "node:url";
import { answerWithPicture } from "../picture_answer";
import { Refusal } from "../refusal";
import { drawSample } from "../samples/drawings";
import { createNoise } from "../samples/noises";
import { drawSheet, printSheet } from "../samples/sheets";
import { drawSura } from "../samples/suras";
import type { StandIn } from "../stand_in";

/** The pictures, sounds, clips and sheets of the sample contents. */
export function addSampleFileRoutes(service: StandIn): void {
  service.get("stand-in/drawings/:name/:file{\\d+-\\d+\\.svg}", ({ req }) => {
    // "12-280.svg" splits into "12", "280" and empty strings left by the extension; only the first
    // two are taken, as ground 12 and height 280.
    const [ground, height] = req.param("file")!.split(/\D/).map(Number);
    return answerWithPicture(found(drawSample(req.param("name")!, ground!, height)));
  });
  service.get("stand-in/suras/:file{\\d+\\.svg}", ({ req }) =>
    answerWithPicture(found(drawSura(Number.parseInt(req.param("file")!, 10)))),
  );
  service.get("stand-in/sheets/:file{\\w+\\.svg}", ({ req }) =>
    answerWithPicture(found(drawSheet(nameOf(req.param("file")!)))),
  );
  service.get("stand-in/sheets/:file{\\w+\\.pdf}", (context) =>
    service.answerFile(context, found(printSheet(nameOf(context.req.param("file")!)))),
  );
  // Each article has an address of its own for its sound, for the player knows sounds by their addresses.
  service.get("stand-in/noises/:article/:file{\\w+\\.mp3}", (context) =>
    service.answerFile(context, found(createNoise(nameOf(context.req.param("file")!)))),
  );
  service.get("stand-in/clips/:file{\\w+\\.mp4}", async (context) => {
    // Clips are read from disk, so existence is checked first: openAsBlob fails on a missing path,
    // and `found` would never get to throw its 404.
    const path = fileURLToPath(new URL(`../samples/clips/${context.req.param("file")}`, import.meta.url));
    return service.answerFile(
      context,
      found(existsSync(path) ? await openAsBlob(path, { type: "video/mp4" }) : undefined),
    );
  });
}

const nameOf = (file: string): string => file.replace(/\.\w+$/, "");

function found<File>(file: File | undefined): File {
  if (file === undefined) throw new Refusal(404, "پیدا نشد.");
  return file;
}
