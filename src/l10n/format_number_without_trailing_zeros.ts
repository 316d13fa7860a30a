/** A number as short as it can be written: 2, 2.5. It is rounded first when a count of decimals is given. */
export function formatNumberWithoutTrailingZeros(value: number, decimals?: number): string {
  return String(decimals === undefined ? value : Number(value.toFixed(decimals)));
}
