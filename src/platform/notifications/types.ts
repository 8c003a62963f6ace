export interface Notifications {
  /**
   * Hands over the address that a notification names when the patient opens it, also the one that started the app.
   * Gives what ends that.
   */
  onOpened(open: (address: string) => void): () => void;
}
