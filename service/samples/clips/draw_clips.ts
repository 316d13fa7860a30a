import { BufferTarget, CanvasSource, Mp4OutputFormat, Output, QUALITY_LOW } from "mediabunny";

// Runs in a browser: `make_clips.ts` opens it there and keeps what comes out.

interface Clip {
  readonly seconds: number;
  /** Draws the picture at a time between 0 and 1. */
  readonly draw: (time: number) => void;
}

const [width, height] = [640, 360];
const framesPerSecond = 15;
const canvas = new OffscreenCanvas(width, height);
const context = canvas.getContext("2d")!;

const ink = "#f3dca6";
const { format } = new Intl.NumberFormat("fa", { useGrouping: false });
/** How much of a step is done that begins and ends at these times. */
const progress = (time: number, from: number, to: number) =>
  Math.min(Math.max((time - from) / (to - from), 0), 1);

function fillGround(above: string, below: string): void {
  const ground = context.createLinearGradient(0, 0, 0, height);
  ground.addColorStop(0, above);
  ground.addColorStop(1, below);
  context.fillStyle = ground;
  context.fillRect(0, 0, width, height);
}

function write(text: string, x: number, y: number, size: number, color = "#fff"): void {
  context.font = `700 ${size}px Vazirmatn`;
  context.direction = "rtl";
  context.textAlign = "center";
  context.fillStyle = color;
  context.fillText(text, x, y);
}

const moon: Clip = {
  seconds: 30,
  draw: (time) => {
    fillGround("#141b3d", "#3b5a86");
    const [x, y, radius] = [220, 180, 110];
    const side = time < 0.5 ? 1 : -1;
    const edge = Math.cos(2 * Math.PI * time) * radius;
    context.fillStyle = "#26335c";
    context.beginPath();
    context.arc(x, y, radius, 0, 2 * Math.PI);
    context.fill();
    context.fillStyle = ink;
    context.beginPath();
    context.ellipse(x, y, radius, radius, 0, -Math.PI / 2, Math.PI / 2, side < 0);
    context.ellipse(x, y, Math.abs(edge), radius, 0, Math.PI / 2, -Math.PI / 2, edge * side > 0);
    context.fill();
    const day = Math.min(Math.floor(time * 29.5) + 1, 29);
    write("روز", 480, 130, 30, "#c9d6ff");
    write(format(day), 480, 230, 96);
    const names = ["هلال نو", "نیمهٔ نخست", "ماه کامل", "نیمهٔ دوم", "پایان ماه"];
    write(names[Math.min(Math.round(time * 4), 4)]!, 480, 290, 26, "#c9d6ff");
  },
};

const shadow: Clip = {
  seconds: 24,
  draw: (time) => {
    // From a little after sunrise to a little before sunset.
    const angle = Math.PI * (0.06 + 0.88 * time);
    const rise = Math.sin(angle);
    fillGround(`color-mix(in srgb, #6fb1ea ${100 * rise}%, #ff9d6b)`, "#fff1d6");
    context.fillStyle = "#fff3c4";
    context.beginPath();
    context.arc(320 - 260 * Math.cos(angle), 210 - 165 * rise, 24, 0, 2 * Math.PI);
    context.fill();
    context.fillStyle = "#d9a866";
    context.fillRect(0, 220, width, height - 220);
    context.lineCap = "round";
    context.lineWidth = 12;
    context.strokeStyle = "rgb(80 50 20 / 45%)";
    context.beginPath();
    context.moveTo(320, 262);
    context.lineTo(320 + Math.min(60 / Math.tan(Math.asin(rise)), 260) * Math.sign(Math.cos(angle)), 300);
    context.stroke();
    context.strokeStyle = "#6b4423";
    context.beginPath();
    context.moveTo(320, 262);
    context.lineTo(320, 130);
    context.stroke();
    const hour = 6 + (12 * angle) / Math.PI;
    write(`ساعت ${format(Math.floor(hour))}`, 320, 342, 26, "#5a3a1a");
  },
};

/** A star made of two shapes with so many corners, the second turned halfway. */
const star = (corners: number, names: readonly [string, string]): Clip => ({
  seconds: 20,
  draw: (time) => {
    fillGround("#eefaf6", "#bfe3f5");
    const [x, y, radius] = [220, 180, 140];
    const point = (corner: number, turn: number): [number, number] => {
      const angle = 2 * Math.PI * ((corner + turn) / corners) - Math.PI / 2;
      return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
    };
    context.lineCap = "round";
    context.lineJoin = "round";
    context.lineWidth = 6;
    for (const turn of [0, 0.5]) {
      const start = turn === 0 ? 0.04 : 0.42;
      context.strokeStyle = turn === 0 ? "#2f9c95" : "#6a79c9";
      for (let side = 0; side < corners; side++) {
        const step = 0.34 / corners;
        const done = progress(time, start + side * step, start + (side + 0.8) * step);
        if (done === 0) continue;
        const [from, to] = [point(side, turn), point(side + 1, turn)];
        context.beginPath();
        context.moveTo(...from);
        context.lineTo(from[0] + (to[0] - from[0]) * done, from[1] + (to[1] - from[1]) * done);
        context.stroke();
      }
    }
    const filled = progress(time, 0.82, 0.9);
    if (filled > 0) {
      context.globalAlpha = filled;
      context.fillStyle = "#f2b93b";
      for (const turn of [0, 0.5]) {
        context.beginPath();
        for (let corner = 0; corner < corners; corner++) context.lineTo(...point(corner, turn));
        context.fill();
      }
      context.globalAlpha = 1;
    }
    const name = time < 0.4 ? names[0] : time < 0.82 ? names[1] : `${format(corners * 2)} پر`;
    write(name, 490, 190, 30, "#22355c");
  },
});

const clips: Readonly<Record<string, Clip>> = {
  moon,
  shadow,
  star8: star(4, ["یک مربع", "و یکی چرخیده"]),
  star10: star(5, ["یک پنج‌ضلعی", "و یکی وارونه"]),
};

/** Each clip as an MP4 file, by its name. */
export async function encodeClips(): Promise<Record<string, number[]>> {
  const files: Record<string, number[]> = {};
  for (const [name, { seconds, draw }] of Object.entries(clips)) {
    const output = new Output({ format: new Mp4OutputFormat(), target: new BufferTarget() });
    const source = new CanvasSource(canvas, { codec: "avc", bitrate: QUALITY_LOW, keyFrameInterval: 5 });
    output.addVideoTrack(source, { frameRate: framesPerSecond });
    await output.start();
    const count = seconds * framesPerSecond;
    for (let frame = 0; frame < count; frame++) {
      draw(frame / (count - 1));
      await source.add(frame / framesPerSecond, 1 / framesPerSecond);
    }
    await output.finalize();
    files[name] = [...new Uint8Array(output.target.buffer!)];
  }
  return files;
}
