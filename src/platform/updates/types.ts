/** The over-the-air updates of the scripts. */
export interface Updates {
  /** Starts the app again, with the newest scripts that are on the device. */
  restart(): void;
}
