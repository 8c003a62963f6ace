/** The system's own launch screen, shown until the app can draw. */
export interface LaunchScreen {
  keep(): void;
  hide(): void;
}
