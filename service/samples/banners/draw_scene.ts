/*
 * Draws banners as SVG text that needs nothing from outside. Small helpers return pieces of
 * markup, a scene's `draw` joins them into a picture, and `drawScene` sets that between a sky
 * gradient and a shade, with the two lines of text on top. Pieces painted later cover earlier
 * ones, so the order within `draw` matters. Coordinates are in a space 290 high, with the picture
 * at the left.
 */
import { readFileSync } from "node:fs";
import { homeIcons } from "../../features/home_icons";

interface Scene {
  /** 780 where there is none. */
  readonly width?: number;
  /** From top to bottom. */
  readonly sky: readonly [string, string, string];
  readonly title: string;
  readonly subtitle: string;
  /**
   * A function rather than a string, since `halo` and `pattern` are declared below `scenes`: using
   * them while `scenes` is being built would throw a ReferenceError.
   */
  readonly draw: () => string;
}

/**
 * Embedded in each banner, because an SVG shown as an image can't load outside files. It is read
 * once, when the module loads, and a missing file makes the import fail.
 */
const font = readFileSync(
  new URL(
    "../../../node_modules/@fontsource-variable/vazirmatn/files/vazirmatn-arabic-wght-normal.woff2",
    import.meta.url,
  ),
).toString("base64");

/**
 * Centred on x and y with tips 10 units away, so size 0.8 reaches 8 units.
 */
const star = (x: number, y: number, size: number, opacity = 0.9) =>
  `<path transform="translate(${x} ${y}) scale(${size})" fill="#fff" fill-opacity="${opacity}" d="M0-10 2.4-2.4 10 0 2.4 2.4 0 10-2.4 2.4-10 0-2.4-2.4z"/>`;

/** A dome between two minarets, standing on its middle. */
const mosque = (x: number, y: number, size: number, fill: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="${fill}">
    <path d="M-62 0v-52h124V0zM-46-54c0-34 38-44 46-74 8 30 46 40 46 74zM-1.5-146h3v20h-3z"/>
    <path d="M-92 0v-112l7-16 7 16V0zM78 0v-112l7-16 7 16V0zM-96-92h22v5h-22zM74-92h22v5H74z"/>
  </g>`;

/**
 * The circles are drawn at radius 1 and scaled, so radius 44 gives an outermost glow of 2.6 × 44 =
 * 114.4. The faint rings overlap and so grow brighter inwards.
 */
const sun = (x: number, y: number, radius: number) =>
  `<g fill="#fff" transform="translate(${x} ${y}) scale(${radius})"><circle r="2.6" fill-opacity=".09"/>
    <circle r="1.9" fill-opacity=".09"/><circle r="1.4" fill-opacity=".09"/><circle r="1" fill="#fff3cf"/></g>`;

/**
 * The ridge spans 780 units, starting at `y` on the left and ending 34 higher on the right. The
 * shape runs 400 further down, and the view box cuts it off.
 */
const hills = (y: number, fill: string) =>
  `<path fill="${fill}" d="M0 ${y}c120-50 210-46 330-12s260 30 450-22v400H0z"/>`;

/**
 * x and y are the top left corner of a 24-unit grid: size 156 scales it by 6.5. An unknown name
 * draws an empty group instead of failing.
 */
const icon = (name: string, x: number, y: number, size: number) => {
  const [back = "", front = ""] = homeIcons[name] ?? [];
  return `<g transform="translate(${x} ${y}) scale(${size / 24})" fill="#fff"><g opacity=".4">${back}</g>${front}</g>`;
};

/**
 * `length` is the cord from the top edge and isn't scaled; only the body, 56 units high, is. With
 * length 96 and size 2 the lantern ends at 96 + 112 = 208.
 */
const lantern = (x: number, length: number, size: number) =>
  `<g transform="translate(${x} 0)"><path d="M-.8 0h1.6v${length}h-1.6z" fill="#fff" fill-opacity=".5"/>
    <g transform="translate(0 ${length}) scale(${size})"><path fill="#fff" fill-opacity=".45" d="M-12 14 0 0l12 14zM-12 46h24L6 56H-6z"/>
    <path fill="#ffe9a8" d="M-14 16h28l4 14-4 14h-28l-4-14z"/><path fill="#fff" fill-opacity=".6" d="M-3 16h6v28h-6z"/></g></g>`;

export const scenes: Readonly<Record<string, Scene>> = {
  morning: {
    sky: ["#5b6ee8", "#a686e6", "#ffc2a1"],
    title: "روز را با یاد او آغاز کنید",
    subtitle: "اعمال و ادعیهٔ امروز",
    // The nearer hills come last, in the mosque's own colour, so that its foot merges into the
    // ground.
    draw: () =>
      sun(205, 168, 44) +
      star(90, 50, 0.8) +
      star(330, 40, 0.6) +
      hills(226, "#7a5cc4") +
      mosque(205, 240, 0.95, "#43307f") +
      hills(252, "#43307f"),
  },
  reading: {
    sky: ["#0a8fb5", "#14b8b0", "#3ddac3"],
    title: "ختم جمعی قرآن",
    subtitle: "هر روز یک صفحه، با هم",
    draw: () =>
      pattern +
      halo +
      icon("quran", 112, 62, 156) +
      star(68, 70, 0.7) +
      star(322, 210, 0.9) +
      star(300, 60, 0.5),
  },
  night: {
    sky: ["#1c1f55", "#3a3d8f", "#7a63c9"],
    title: "اوقات شرعی شهر شما",
    subtitle: "با یادآور اذان",
    draw: () =>
      `<path fill="#ffe9a8" d="M120 40a44 44 0 1 0 42 60 36 36 0 1 1-42-60z"/>` +
      star(230, 60, 0.7) +
      star(60, 130, 0.5) +
      star(300, 110, 0.5) +
      star(40, 40, 0.6) +
      hills(226, "#2a2b6e") +
      mosque(250, 242, 0.8, "#15163f") +
      hills(252, "#15163f"),
  },
  lanterns: {
    sky: ["#b9466d", "#de6f6c", "#f6ad6d"],
    title: "چهل روز، یک تصمیم",
    subtitle: "چلهٔ ترک گناه",
    draw: () =>
      pattern +
      lantern(90, 52, 1.5) +
      lantern(190, 96, 2) +
      lantern(290, 34, 1.3) +
      star(140, 60, 0.5) +
      star(250, 50, 0.6),
  },
  library: {
    width: 580,
    sky: ["#5a4bd6", "#7a5df0", "#a98bff"],
    title: "کتابخانهٔ همراه",
    subtitle: "بخوانید و بشنوید",
    draw: () => pattern + halo + icon("books", 120, 72, 144) + star(70, 80, 0.7) + star(318, 80, 0.6),
  },
  contest: {
    width: 580,
    sky: ["#0f7f8f", "#1aa58c", "#7ccf7a"],
    title: "مسابقهٔ این ماه",
    subtitle: "یک کتاب، چند هدیه",
    draw: () =>
      pattern +
      halo +
      icon("trophy", 118, 70, 144) +
      star(80, 60, 0.8) +
      star(310, 70, 0.6) +
      star(300, 220, 0.5),
  },
  courses: {
    width: 580,
    sky: ["#2a6fdb", "#4a8ff0", "#7cc4f5"],
    title: "دوره‌های آموزشی",
    subtitle: "از خانه، با استاد",
    draw: () => pattern + halo + icon("cap", 112, 62, 156) + star(70, 70, 0.7) + star(318, 200, 0.6),
  },
};

const halo = `<circle cx="190" cy="145" r="104" fill="#fff" fill-opacity=".1"/>`;
/**
 * Works only inside `drawScene`, which defines the "stars" fill. It reaches beyond the banner on
 * all sides so that, once shrunk for a narrow one, it still covers x from about -100 to 753 and y
 * from -40 to 354.
 */
const pattern = `<path fill="url(#stars)" d="M-80-80h1040v480H-80z"/>`;

/** A banner with a calm picture at its left and two lines of text, 290 high. */
export function drawScene({ width = 780, sky, title, subtitle, draw }: Scene): string {
  // Right-to-left text starts at its right end, so this is where both lines begin, 40 units from
  // the edge: 740 or 540.
  const right = width - 40;
  // Narrow banners shrink the picture and move it left to leave room for the text. The halo's
  // centre goes from (190, 145) to about (122, 145), so it stays at mid-height.
  const place = width < 780 ? "translate(-34 26) scale(.82)" : "";
  // The texts are inserted as they stand, so characters such as & and < must already be escaped.
  // The sky's three colours get the offsets 0, 0.5 and 1.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="290" viewBox="0 0 ${width} 290">
  <style>
    @font-face { font-family: Vazirmatn; font-weight: 100 900; src: url(data:font/woff2;base64,${font}); }
    text { font-family: Vazirmatn; fill: #fff; direction: rtl; }
  </style>
  <defs>
    <linearGradient id="sky" x2="0" y2="1">
      ${sky.map((color, place) => `<stop offset="${place / 2}" stop-color="${color}"/>`).join("")}
    </linearGradient>
    <linearGradient id="shade"><stop offset=".3" stop-opacity="0"/><stop offset="1" stop-opacity=".2"/></linearGradient>
    <pattern id="stars" width="80" height="80" patternUnits="userSpaceOnUse">
      <path fill="none" stroke="#fff" stroke-opacity=".13" stroke-width="1.5"
        d="M20 20h40v40h-40zM40 11.7 68.3 40 40 68.3 11.7 40zM0 40h11.7M68.3 40H80M40 0v11.7M40 68.3V80"/>
    </pattern>
  </defs>
  <path fill="url(#sky)" d="M0 0h780v290H0z"/>
  <g transform="${place}">${draw()}</g>
  <path fill="url(#shade)" d="M0 0h${width}v290H0z"/>
  <text x="${right}" y="140" font-size="38" font-weight="800">${title}</text>
  <text x="${right}" y="190" font-size="25" font-weight="500" fill-opacity=".9">${subtitle}</text>
</svg>`;
}
