/** Measures in milliseconds, by the finest clock that there is. */
export class StopWatch {
  private startTime = 0;
  private stopTime = 0;
  private running = false;
  private readonly clock: { now(): number };

  constructor(isFine = true) {
    this.clock = (isFine && globalThis.performance) || Date;
  }

  start(): void {
    this.startTime = this.clock.now();
    this.running = true;
  }

  stop(): void {
    this.stopTime = this.clock.now();
    this.running = false;
  }

  /** Undefined before the first start. A running watch tells the time until now. */
  getElapsedMilliseconds(): number | undefined {
    if (this.running) this.stopTime = this.clock.now();
    return this.startTime && this.stopTime ? this.stopTime - this.startTime : undefined;
  }

  getElapsedSeconds(): number | undefined {
    const elapsed = this.getElapsedMilliseconds();
    return elapsed === undefined ? undefined : elapsed / 1000;
  }
}
