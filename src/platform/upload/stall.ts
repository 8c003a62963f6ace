const CHECKED_EVERY = 5000;
const QUIET_CHECKS = 12;

/**
 * Gives an upload up when nothing has moved for a minute; as long as something does, it may take its time.
 * Ticks are counted, not clocks compared: while a phone sleeps, the system goes on sending.
 */
export function watchForStall(giveUp: () => void) {
  let quietChecks = 0;
  const timer = setInterval(() => {
    quietChecks += 1;
    if (quietChecks === QUIET_CHECKS) giveUp();
  }, CHECKED_EVERY);
  return {
    moved: () => {
      quietChecks = 0;
    },
    end: () => clearInterval(timer),
  };
}

export const percentageOf = (sent: number, total: number): number => (total > 0 ? (sent / total) * 100 : 0);
