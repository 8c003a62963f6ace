/** One figure: what we do, against the least that the same machine needs for it in the same run. */
export interface Row {
  name: string;
  ours: number;
  floor: number;
  unit: string;
  /** The ratio that we aim to stay under; absent where only the size is told. */
  aim?: number;
}

/** The middle of several runs, in milliseconds: one slow moment of the machine doesn't count. */
export async function median(runs: number, work: () => unknown): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    const start = performance.now();
    await work();
    times.push(performance.now() - start);
  }
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? 0;
}

/** Measures both sides in turns, so that a busy machine slows both. */
export async function compare(
  name: string,
  aim: number,
  ours: () => unknown,
  floor: () => unknown,
  runs = 15,
): Promise<Row> {
  await median(3, ours);
  await median(3, floor);
  const times = { ours: [] as number[], floor: [] as number[] };
  for (let run = 0; run < runs; run += 1) {
    times.ours.push(await median(1, ours));
    times.floor.push(await median(1, floor));
  }
  const middle = (list: number[]) => list.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? 0;
  return { name, ours: middle(times.ours), floor: middle(times.floor), unit: 'ms', aim };
}
