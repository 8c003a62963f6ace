export type Orientation = 'PORTRAIT' | 'LANDSCAPE';

export interface ScreenOrientation {
  lockToPortrait(): void;
  /** Tells the present orientation, then each change, until the returned function is called. */
  listen(callback: (orientation: Orientation) => void): () => void;
}
