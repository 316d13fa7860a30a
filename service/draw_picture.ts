/** A picture for sample data: eight-pointed stars on a gradient whose colours follow from the seed. */
export function drawPicture(width: number, height: number, seed: string): string {
  const hue = [...seed].reduce((sum, letter) => (sum * 31 + letter.codePointAt(0)!) % 360, 7);
  const [w, h] = [width, height].map((size) => Math.min(Math.max(Math.round(size) || 1, 1), 4000));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}">
  <defs>
    <linearGradient id="ground" x2="1" y2="1">
      <stop stop-color="hsl(${hue} 62% 46%)"/>
      <stop offset="1" stop-color="hsl(${(hue + 55) % 360} 58% 32%)"/>
    </linearGradient>
    <pattern id="stars" width="80" height="80" patternUnits="userSpaceOnUse">
      <g fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="1.5">
        <path d="M20 20h40v40h-40zM40 11.7 68.3 40 40 68.3 11.7 40zM0 40h11.7M68.3 40H80M40 0v11.7M40 68.3V80"/>
        <circle cx="40" cy="40" r="9"/>
      </g>
    </pattern>
  </defs>
  <path fill="url(#ground)" d="M0 0h${w}v${h}H0z"/>
  <path fill="url(#stars)" d="M0 0h${w}v${h}H0z"/>
</svg>`;
}
