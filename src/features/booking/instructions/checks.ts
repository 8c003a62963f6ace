/** The boxes that the patient has tapped, as "PRAT-0", and how each stands since. */
export type Taps = Readonly<Record<string, boolean>>;

export interface Check {
  key: string;
  text: string;
  isTicked: boolean;
}

const checksOf = (kind: string, texts: readonly string[], taps: Taps, accepted: readonly string[]): Check[] =>
  texts.map((text, index) => {
    const key = `${kind}-${index}`;
    return { key, text, isTicked: taps[key] ?? accepted.includes(text) };
  });

/** A point shows once the one before it is ticked, and then stays for good if it was tapped itself. */
export const shownChecks = (
  kind: string,
  texts: readonly string[],
  taps: Taps,
  accepted: readonly string[],
): Check[] =>
  checksOf(kind, texts, taps, accepted).filter(
    ({ key }, index, all) => all[index - 1]?.isTicked !== false || key in taps,
  );

export const isEachTicked = (...given: Parameters<typeof checksOf>): boolean =>
  checksOf(...given).every(({ isTicked }) => isTicked);
