/** The over-the-air updates of the scripts. */
export interface Updates {
  /** Fetches newer scripts, if there are any, and tells whether some now wait for the next start. */
  fetch(): Promise<boolean>;
  /** Starts the app again, with the newest scripts that are on the device. */
  restart(): void;
}
