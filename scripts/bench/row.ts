/** One figure: what we do, against the least that the same machine needs for it in the same run. */
export interface Row {
  name: string;
  ours: number;
  /** Absent where nothing comparable does less. */
  floor?: number;
  unit: string;
  /** The ratio that we aim to stay under, or the figure itself without a floor; absent where only the size is told. */
  aim?: number;
}

/** The middle one: a slow moment of the machine doesn't count. */
export const median = (figures: readonly number[]) =>
  figures.toSorted((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0;

export async function timeOf(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

const WARM_UP_RUNS = 3;

/** Measures both sides in turns, so that a busy machine slows both. */
export async function compare(
  name: string,
  aim: number,
  ours: () => unknown,
  floor: () => unknown,
  runs = 15,
): Promise<Row> {
  const times = { ours: [] as number[], floor: [] as number[] };
  for (let run = 0; run < WARM_UP_RUNS + runs; run += 1) {
    times.ours.push(await timeOf(ours));
    times.floor.push(await timeOf(floor));
  }
  const middle = (list: number[]) => median(list.slice(WARM_UP_RUNS));
  return { name, ours: middle(times.ours), floor: middle(times.floor), unit: 'ms', aim };
}
