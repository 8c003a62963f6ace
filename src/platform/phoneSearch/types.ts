export interface PhoneSearchEntry {
  id: string;
  title: string;
  details: string;
  keywords: string[];
}

/** The search of the phone itself, where the system lets an app add to it. */
export interface PhoneSearch {
  /** Puts these in the place of all that it found of the app so far. */
  replaceAll(entries: PhoneSearchEntry[]): Promise<void>;
  /** Hands over each pressed entry once, also the one that started the app, until the returned function is called. */
  onPress(callback: (id: string) => void): () => void;
}
