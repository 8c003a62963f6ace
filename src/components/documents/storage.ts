/** Before the first answer both figures are -1. Not a number when the platform named neither. */
export const storagePercent = (usedBytes: number, allowedBytes: number): number =>
  Math.ceil(Math.min((usedBytes * 100) / allowedBytes, 100));

/** The colours of the filled part and of the rest. */
export function storageColors(percent: number): readonly [main: string, light: string] {
  if (percent <= 79.9) return ['rgb(76, 161, 99)', 'rgb(146, 202, 170)'];
  if (percent <= 89.9) return ['rgb(223, 124, 60)', 'rgb(231, 181, 147)'];
  return ['rgb(225,94,88)', 'rgb(230,165,165)'];
}
