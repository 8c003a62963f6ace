export interface DeviceBattery {
  /** From 0 to 1; 1 when the device has no battery or tells nothing of it. */
  getLevel(): Promise<number>;
  /** Tells each new level until the returned function is called. */
  subscribe(callback: (level: number) => void): () => void;
}
