/** The colours of an appointment's state. */
export const tints = {
  header: '#EDF7FA',
  delayedHeader: '#FEF3EA',
  delay: '#F8852D',
  deviceTest: '#F0FAF9',
} as const;
