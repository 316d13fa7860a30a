/** Calm grounds from dawn to night: the sky's upper and lower colour, and that of what stands before it. */
const grounds = [
  ["#a8e6dc", "#f3fbf4", "#2f9c95"],
  ["#c9d6ff", "#f6f3ff", "#6a79c9"],
  ["#ffe0c2", "#fff6ea", "#d08c5b"],
  ["#22355c", "#4d7c99", "#f3dca6"],
  ["#d9c8f0", "#fbeff5", "#8d6bb5"],
  ["#bfe3f5", "#eefaf6", "#3f86a8"],
] as const;

export const groundCount = grounds.length;

const numbers = (count: number) => Array.from({ length: count }, (_, place) => place);
const repeat = (count: number, draw: (place: number) => string) => numbers(count).map(draw).join("");

/** A point on a circle around the middle of the field, the turn counted from its top. */
const around = (turn: number, radius: number) =>
  `${(100 + radius * Math.sin(2 * Math.PI * turn)).toFixed(1)} ${(100 - radius * Math.cos(2 * Math.PI * turn)).toFixed(1)}`;

/** A ring's part between two turns. */
const arc = (from: number, to: number, radius: number) =>
  `M${around(from, radius)}A${radius} ${radius} 0 ${to - from > 0.5 ? 1 : 0} 1 ${around(to, radius)}`;

/** A star whose every tip is joined with the others that lie `step` tips further. */
const star = (tips: number, step: number, radius: number, turn = 0) => {
  const inner = (radius * Math.cos((Math.PI * step) / tips)) / Math.cos((Math.PI * (step - 1)) / tips);
  const corners = numbers(2 * tips).map((corner) =>
    around(turn + corner / (2 * tips), corner % 2 === 0 ? radius : inner),
  );
  return `M${corners.join("L")}z`;
};

const rosette = (tips: number) => `
  <path d="${star(tips, tips / 2 - 1, 92)}" opacity=".3"/>
  <path d="${star(tips, 2, 78, 1 / (2 * tips))}" opacity=".45"/>
  <path d="${star(tips, 2, 56)}" opacity=".7"/>
  <path d="${star(tips, tips / 2 - 1, 34)}"/>`;

const dome = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M-42 0c0-40 24-48 42-72 18 24 42 32 42 72zM-2-88h4v18h-4z"/>`;
const minaret = (x: number, y: number, height: number) =>
  `<path d="M${x - 4} ${y}v${-height}h8v${height}zM${x - 7} ${y - height}h14l-7-16z"/>`;
const archway = (x: number, y: number, width: number, height: number) =>
  `M${x} ${y}v${-height * 0.6}c0${-height * 0.2} ${width * 0.3}${-height * 0.25} ${width / 2}${-height * 0.4} ${width * 0.2} ${height * 0.15} ${width / 2} ${height * 0.2} ${width / 2} ${height * 0.4}v${height * 0.6}z`;
const line = (path: string, width = 4, more = "") =>
  `<path d="${path}" fill="none" stroke="currentColor" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
const drop = (x: number, y: number) => `<path d="M${x} ${y}c6 9 9 14 9 19a9 9 0 0 1-18 0c0-5 3-10 9-19z"/>`;

/** What stands before the sky, in a field of 200 by 200 and in the ground's ink. */
const drawings = {
  domeAndMinarets: `${dome(100, 150, 1)}${minaret(44, 152, 60)}${minaret(156, 152, 60)}<path d="M30 150h140v50H30z" opacity=".85"/>`,
  hills: `<circle cx="128" cy="84" r="24" opacity=".35"/>
    <path d="M0 148c40-46 74-40 108-10s60 20 92-8v70H0z" opacity=".55"/><path d="M0 172c54-28 98-22 200 6v22H0z"/>`,
  book: `<path d="M100 84c-20-16-46-18-68-12v78c22-6 48-4 68 12z"/>
    <path d="M100 84c20-16 46-18 68-12v78c-22-6-48-4-68 12z" opacity=".7"/>
    <path d="M100 40l5 11 12 1-9 8 3 12-11-7-11 7 3-12-9-8 12-1z" opacity=".5"/>`,
  lantern: `<path d="M98 20h4v30h-4z"/><path d="M78 70c0-14 10-20 22-20s22 6 22 20z"/>
    <path d="M74 74h52l-8 62H82z" opacity=".55"/><path d="M100 86c10 14 10 26 0 34-10-8-10-20 0-34z"/>
    <path d="M80 138h40v8H80zM90 148h20l-10 14z"/>`,
  branch: `<path d="M98 176c-4-50 2-90 26-132l4 2c-22 42-28 80-24 130z"/>
    <path opacity=".75" d="M104 128c26 4 42-8 48-30-26-2-44 8-48 30zM112 92c22 0 34-12 38-32-24 2-36 12-38 32zM100 140c-28 0-42-14-46-36 26 0 42 14 46 36zM106 104c-24-2-36-16-38-36 24 4 36 16 38 36z"/>`,
  window: `<path fill-rule="evenodd" d="M48 180V96c0-34 30-44 52-66 22 22 52 32 52 66v84zM62 168h76V98c0-24-20-34-38-50-18 16-38 26-38 50z"/>
    <path d="M80 88h40v40H80zM100 80l28 28-28 28-28-28z" opacity=".6"/>`,
  crescent: `<path d="M116 38a38 38 0 1 0 26 64 32 32 0 0 1-26-64z"/>
    <path d="M0 148q25-12 50 0t50 0 50 0 50 0v52H0z" opacity=".45"/><path d="M0 168q25-12 50 0t50 0 50 0 50 0v32H0z"/>`,
  flower6: [92, 62, 36]
    .map((length, ring) =>
      repeat(
        6,
        (petal) =>
          `<path transform="rotate(${60 * petal + 30 * ring} 100 100)" d="M100 100q${-length * 0.55}${-length / 2} 0${-length} ${length * 0.55} ${length / 2} 0 ${length}z" opacity="${0.35 + 0.25 * ring}"/>`,
      ),
    )
    .join(""),
  star8: rosette(8),
  star10: rosette(10),
  star12: rosette(12),

  // The articles, in their order.
  lunarMonth: `<path d="M108 64a36 36 0 1 0 26 58 30 30 0 0 1-26-58z"/>
    ${repeat(29, (day) => `<circle cx="${around(day / 29, 76).replace(" ", '" cy="')}" r="${day === 0 ? 6 : 3.5}"/>`)}`,
  solarMonths: repeat(12, (month) => {
    const height = [96, 80, 64][month < 6 ? 0 : month < 11 ? 1 : 2]!;
    return `<rect x="${169 - month * 13}" y="${156 - height}" width="9" height="${height}" rx="3" opacity="${month < 6 ? 1 : 0.6}"/>`;
  }),
  sunlight: `<circle cx="20" cy="60" r="58" opacity=".35"/><circle cx="20" cy="60" r="44"/>
    ${repeat(8, (minute) => `<circle cx="${86 + minute * 9}" cy="${82 + minute * 7}" r="2.6"/>`)}<circle cx="166" cy="144" r="10"/>`,
  twoNoons: `${line("M20 140A80 80 0 0 1 180 140", 3, 'stroke-dasharray="2 8"')}<circle cx="118" cy="62" r="16"/>
    <circle cx="80" cy="63" r="16" opacity=".4"/>${dome(150, 158, 0.36)}${dome(50, 158, 0.36)}<path d="M0 158h200v42H0z" opacity=".8"/>`,
  longestNight: `${line(arc(0.21, 0.79, 62), 26)}${line(arc(0.83, 1.17, 62), 26, 'opacity=".35"')}
    <path d="M104 80a24 24 0 1 0 16 38 20 20 0 0 1-16-38z"/>`,
  moonPhases: `<path d="M22 112a22 22 0 0 1 0 44 28 28 0 0 0 0-44z"/><path d="M46 62a22 22 0 0 1 0 44z"/>
    <circle cx="100" cy="66" r="24"/><path d="M154 62a22 22 0 0 0 0 44z"/>
    <path d="M178 112a22 22 0 0 0 0 44 28 28 0 0 1 0-44z"/><path d="M40 176h120v5H40z" opacity=".4"/>`,
  domeSection: `${line("M52 150c0-56 30-62 48-96 18 34 48 40 48 96", 7)}${line("M68 150c0-40 20-48 32-62 12 14 32 22 32 62", 4, 'opacity=".6"')}
    <path d="M40 150h120v12H40zM48 162h18v38H48zM134 162h18v38h-18z"/>`,
  minaretAndNiche: `${minaret(54, 176, 112)}<path d="M42 92h24v6H42z"/><path fill-rule="evenodd" d="M90 176V70h76v106zM${archway(102, 176, 52, 92).slice(1)}"/>`,
  arcade: `<path fill-rule="evenodd" d="M14 160V70h172v90z${[0, 1, 2].map((place) => archway(24 + place * 54, 160, 44, 74)).join("")}"/>
    <path d="M14 166h172v6H14zM70 180h60v10H70z" opacity=".6"/>`,
  greatMosque: `${dome(100, 104, 0.9)}${minaret(40, 176, 116)}${minaret(160, 176, 116)}
    <path fill-rule="evenodd" d="M54 176V92h92v84z${archway(76, 176, 48, 64)}"/>`,
  colouredWindow: `<path d="${archway(44, 176, 112, 156)}"/>${repeat(12, (place) => {
    const colors = ["#e4574c", "#f2b93b", "#3fa56b", "#3f78c9"];
    return `<rect x="${60 + (place % 3) * 28}" y="${74 + Math.floor(place / 3) * 24}" width="24" height="20" rx="3" fill="${colors[(place * 3) % 4]}"/>`;
  })}`,
  domeAlone: `${dome(100, 120, 1.1)}<path fill-rule="evenodd" d="M36 176v-56h128v56zM${archway(84, 176, 32, 46).slice(1)}" opacity=".85"/>`,
  twoSquares: `${line("M50 50h100v100H50z", 7)}${line("M100 29.3 170.7 100 100 170.7 29.3 100z", 7, 'opacity=".6"')}`,
  tiles: repeat(9, (place) => {
    const [x, y] = [28 + (place % 3) * 50, 28 + Math.floor(place / 3) * 50];
    return `<g transform="translate(${x} ${y})"><path d="M0 0h44v44H0z" opacity="${place % 2 === 0 ? 0.35 : 0.2}"/><path d="M22 6c10 10 10 22 0 32-10-10-10-22 0-32zM6 22c10-10 22-10 32 0-10 10-22 10-32 0z" opacity="${place % 2 === 0 ? 1 : 0.6}"/></g>`;
  }),
  reedPen: `<path d="M150 26l16 12-84 108-22 16 8-26z"/><path d="M66 138l16 10-22 14z" opacity=".5"/>
    ${line("M36 170q30 18 60 4t70 2", 9, 'opacity=".5"')}`,
  paperHalves: `${[
    ["34", "40", "132", "120", ".25"],
    ["34", "40", "66", "120", ".45"],
    ["34", "40", "66", "60", ".6"],
    ["34", "40", "33", "60", "1"],
  ]
    .map(
      ([x, y, width, height, opacity]) =>
        `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2" opacity="${opacity}"/>`,
    )
    .join("")}`,
  barcode: repeat(24, (bar) => {
    const width = [3, 2, 4.5][(bar * 7) % 3]!;
    return `<rect x="${29 + bar * 6}" y="50" width="${width}" height="${bar % 11 === 0 ? 100 : 86}"/>`;
  }),
  honeycomb: repeat(11, (place) => {
    const row = place < 4 ? 0 : place < 7 ? 1 : 2;
    const column = place - [0, 4, 7][row]!;
    const [x, y] = [25 + column * 50 + (row === 1 ? 25 : 0), 57 + row * 43];
    return `<path transform="translate(${x} ${y})" d="M0-26 22.5-13v26L0 26-22.5 13v-26z" opacity="${[1, 0.6, 0.35][(column + row) % 3]}"/>`;
  }),
  telephone: `<rect x="62" y="24" width="76" height="152" rx="16" opacity=".4"/><rect x="72" y="40" width="56" height="30" rx="6"/>
    ${repeat(12, (key) => `<circle cx="${81 + (key % 3) * 19}" cy="${90 + Math.floor(key / 3) * 19}" r="6.5"/>`)}`,
  qanat: `<path d="M0 108C60 104 90 60 200 36v164H0z" opacity=".55"/>
    <g color="#fff">${line("M44 103V164M82 86V158M120 66V152M158 50V146", 6, 'opacity=".8"')}</g>${line("M0 171 186 142", 8)}`,
  windTower: `<path d="M66 30h68v10H66zM70 40h60v56H70z"/>${repeat(4, (slot) => `<path d="M${77 + slot * 13} 48h6v40h-6z" fill="#fff" fill-opacity=".75"/>`)}
    <path d="M78 96h44v30H78z" opacity=".8"/><path d="M20 126h160v74H20z" opacity=".5"/>${line("M16 52q12-8 24 0t20 0M10 72q12-8 24 0t20 0", 3)}`,
  saffron: `${[-50, -25, 0, 25, 50]
    .map(
      (turn) =>
        `<path transform="rotate(${turn} 100 128)" d="M100 128c-22-24-22-60 0-90 22 30 22 66 0 90z" fill="#9a6fc4" fill-opacity=".6"/>`,
    )
    .join(
      "",
    )}<g color="#cf3b2b">${line("M100 124V66M100 124q-4-30-16-48M100 124q4-30 16-48", 4)}</g>${line("M100 130v60", 6)}`,
  hopscotch: line(
    "M82 184h36v-30H82zM82 154h36v-30H82zM64 124h72V94H64zM100 124V94M82 94h36V64H82zM64 64h72V34H64zM100 64V34",
    5,
  ),
  sevenStones: `${repeat(7, (stone) => `<rect x="${62 + stone * 4 + (stone % 2) * 3}" y="${152 - stone * 17}" width="${70 - stone * 7}" height="14" rx="7" opacity="${1 - (stone % 2) * 0.35}"/>`)}
    <circle cx="160" cy="150" r="16" opacity=".7"/>`,

  rain: `<path d="M58 92a24 24 0 0 1 4-47 34 34 0 0 1 64-4 26 26 0 0 1 16 51z" opacity=".6"/>${drop(66, 106)}${drop(100, 118)}${drop(134, 106)}${drop(82, 144)}${drop(118, 150)}`,
  sea: repeat(
    4,
    (wave) =>
      `<path d="M0 ${80 + wave * 28}q25-20 50 0t50 0 50 0 50 0v120H0z" opacity="${0.25 + wave * 0.2}"/>`,
  ),
  wind: line("M24 80h96a18 18 0 1 0-18-18M24 104h128a20 20 0 1 1-20 20M24 128h66a16 16 0 1 1-16 16", 8),
  shadow: `<circle cx="150" cy="46" r="18"/><path d="M92 60h10v92H92z"/><path d="M92 152h10L40 172l-16 0z" opacity=".45"/>${line("M14 152h172", 3, 'opacity=".5"')}`,
  test: `${repeat(7, (bar) => `<path d="M${30 + bar * 20} 60h20v64H${30 + bar * 20}z" opacity="${1 - bar * 0.13}"/>`)}<path d="M30 130h140v14H30z" opacity=".6"/>`,
} as const satisfies Record<string, string>;

export type DrawingName = keyof typeof drawings;

/** The drawings that illustrate the articles, in their order. */
export const articleDrawings: readonly DrawingName[] = (() => {
  const names = Object.keys(drawings) as DrawingName[];
  return names.slice(names.indexOf("lunarMonth"), names.indexOf("rain"));
})();

/** One of the drawings before one of the grounds. They share one style, so that a list of them looks at rest. */
export function drawSample(name: string, ground: number, height?: number): string | undefined {
  if (!Object.hasOwn(drawings, name)) return undefined;
  return onGround(drawings[name as DrawingName], ground, height);
}

/** The picture is 200 wide. A higher one has more ground above and below. */
export function onGround(drawing: string, ground: number, height = 200): string {
  const [above, below, ink] = grounds[ground % groundCount] ?? grounds[0];
  const top = (200 - height) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${top} 200 ${height}" width="400" height="${2 * height}">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient>
  <path fill="url(#sky)" d="M0 ${top}h200v${height}H0z"/>
  <g fill="${ink}" color="${ink}">${drawing}</g>
</svg>`;
}
