import { openAsBlob } from "node:fs";
import { fileURLToPath } from "node:url";
import type { StandIn } from "../stand_in";
import { createTestPdf, testPage } from "../test_documents";
import { createTestTone } from "../test_tone";

/**
 * A picture with a running second, and four beeps a second:
 * ffmpeg -f lavfi -i testsrc=size=640x360:rate=5:duration=60 -f lavfi -i sine=beep_factor=4:duration=60
 *   -profile:v baseline -pix_fmt yuv420p -preset veryslow -crf 28 -b:a 24k -movflags +faststart test_video.mp4
 */
const testVideo = fileURLToPath(new URL("../test_video.mp4", import.meta.url));

/** Sounds, videos and documents under any name that ends as they do. */
export function addFileRoutes(service: StandIn): void {
  service.get("stand-in/sounds/:seconds/:name{.+\\.mp3}", (context) => {
    const { seconds, name } = context.req.param() as Record<string, string>;
    return service.answerFile(context, createTestTone(Math.min(Number(seconds) || 0, 86_400), name!));
  });
  service.get("stand-in/videos/:name{.+\\.mp4}", async (context) =>
    service.answerFile(context, await openAsBlob(testVideo, { type: "video/mp4" })),
  );
  service.get("stand-in/documents/:name{.+\\.pdf}", (context) =>
    service.answerFile(context, createTestPdf("Test document")),
  );
  service.get("stand-in/documents/:name{.+\\.html}", (context) => service.answerFile(context, testPage));
}
