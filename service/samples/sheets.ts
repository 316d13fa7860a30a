import { writePdf } from "../write_pdf";

/** In millimetres on an A4 page, 210 by 297, from its upper left corner. */
type Point = readonly [x: number, y: number];
type Line = readonly Point[];

const numbers = (count: number) => Array.from({ length: count }, (_, place) => place);

/** Lines from edge to edge, so many millimetres apart, that rise by so many degrees. */
function hatch(gap: number, degrees: number): Line[] {
  const [x, y] = [Math.cos((degrees * Math.PI) / 180), -Math.sin((degrees * Math.PI) / 180)];
  const count = Math.ceil(200 / gap);
  return numbers(2 * count + 1).flatMap((place) => {
    const distance = (place - count) * gap;
    const [middleX, middleY] = [105 - y * distance, 148.5 + x * distance];
    const inside = numbers(801)
      .map((step) => (step - 400) / 2)
      .map((along): Point => [middleX + x * along, middleY + y * along])
      .filter(([left, top]) => left >= 10 && left <= 200 && top >= 10 && top <= 287);
    return inside.length > 1 ? [[inside[0]!, inside.at(-1)!]] : [];
  });
}

const dots: Line[] = numbers(28).flatMap((row) =>
  numbers(20).map((column): Line => {
    const [x, y] = [10 + column * 10, 13.5 + row * 10];
    return [
      [x - 0.15, y],
      [x + 0.15, y],
    ];
  }),
);

const onCircle = (turn: number, radius: number): Point => [
  105 + radius * Math.sin(2 * Math.PI * turn),
  105 - radius * Math.cos(2 * Math.PI * turn),
];

const circle = (radius: number, [x, y]: Point = [105, 105]): Line =>
  numbers(121).map((step) => {
    const [left, top] = onCircle(step / 120, radius);
    return [left + x - 105, top + y - 105];
  });

/** Flowers with six petals to colour in, made of circles alone. */
const flower: Line[] = [
  circle(95),
  circle(47.5),
  ...numbers(12).map((petal) => circle(47.5, onCircle(petal / 12, 47.5))),
];

/** A rosette to colour in: the stars that join the same tips in three ways, in two rings. */
const rosette = (tips: number): Line[] => [
  ...[95, 42].flatMap((radius) =>
    [...new Set([1, 2, tips / 2 - 1])].flatMap((step) =>
      numbers(tips).map((tip): Line => [onCircle(tip / tips, radius), onCircle((tip + step) / tips, radius)]),
    ),
  ),
  circle(95),
];

/** A maze with exactly one way from any cell to any other; it is entered at the top and left at the bottom. */
function maze(columns: number, rows: number): Line[] {
  const size = 190 / columns;
  const at = (column: number, row: number): Point => [10 + column * size, 10 + row * size];
  /** Always the same chance, so that the sheet is the one of its cover. */
  let chance = columns;
  const draw = (count: number) => {
    chance = (chance * 48271) % 2147483647;
    return chance % count;
  };
  const open = new Set<string>();
  const seen = new Set(["0,0"]);
  const way: [number, number][] = [[0, 0]];
  while (way.length > 0) {
    const [column, row] = way.at(-1)!;
    const next = (
      [
        [column + 1, row],
        [column - 1, row],
        [column, row + 1],
        [column, row - 1],
      ] as [number, number][]
    ).filter(([x, y]) => x >= 0 && y >= 0 && x < columns && y < rows && !seen.has(`${x},${y}`));
    const chosen = next[draw(Math.max(next.length, 1))];
    if (!chosen) {
      way.pop();
      continue;
    }
    open.add(`${column},${row}>${chosen}`).add(`${chosen}>${column},${row}`);
    seen.add(`${chosen}`);
    way.push(chosen);
  }
  const isWall = (one: string, other: string) => !open.has(`${one}>${other}`);
  return numbers(columns + 1).flatMap((column) =>
    numbers(rows + 1).flatMap((row): Line[] => [
      ...(column < columns &&
      isWall(`${column},${row - 1}`, `${column},${row}`) &&
      !(row === 0 && column === 0) &&
      !(row === rows && column === columns - 1)
        ? [[at(column, row), at(column + 1, row)]]
        : []),
      ...(row < rows && isWall(`${column - 1},${row}`, `${column},${row}`)
        ? [[at(column, row), at(column, row + 1)]]
        : []),
    ]),
  );
}

/** What can be printed: the width of its lines in millimetres, and the lines. */
const sheets = {
  squares: [0.15, () => [...hatch(5, 0), ...hatch(5, 90)]],
  lines: [0.2, () => hatch(9, 0)],
  triangles: [0.15, () => [...hatch(7, 0), ...hatch(7, 60), ...hatch(7, 120)]],
  dots: [1, () => dots],
  flower6: [0.5, () => flower],
  rosette8: [0.5, () => rosette(8)],
  rosette10: [0.5, () => rosette(10)],
  rosette12: [0.5, () => rosette(12)],
  maze10: [1, () => maze(10, 14)],
  maze16: [0.9, () => maze(16, 23)],
  maze24: [0.8, () => maze(24, 34)],
} as const satisfies Record<string, readonly [number, () => Line[]]>;

export type SheetName = keyof typeof sheets;

const findSheet = (name: string) => (Object.hasOwn(sheets, name) ? sheets[name as SheetName] : undefined);

/** The sheet for the printer. */
export function printSheet(name: string): Blob | undefined {
  const [width, draw] = findSheet(name) ?? [];
  const point = 842 / 297;
  return (
    draw &&
    writePdf(
      `1 J 1 j ${(width! * point).toFixed(2)} w\n${draw()
        .map((line) =>
          line
            .map(
              ([x, y], place) =>
                `${(x * point).toFixed(1)} ${(842 - y * point).toFixed(1)} ${place ? "l" : "m"}`,
            )
            .join(" "),
        )
        .join(" S\n")} S`,
    )
  );
}

/** The sheet's upper part on a white page, as a picture. */
export function drawSheet(name: string): string | undefined {
  const [width, draw] = findSheet(name) ?? [];
  const path = draw?.()
    .map((line) => `M${line.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join("L")}`)
    .join("");
  return (
    path &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 210 210" width="420" height="420"><path fill="#fff" d="M0 0h210v210H0z"/><path fill="none" stroke="#3b4a66" stroke-width="${Math.max(width!, 0.8)}" stroke-linecap="round" d="${path}"/></svg>`
  );
}
