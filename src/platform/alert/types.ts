/** The system's own dialog, which shows also when the app's screens are gone. `onPress` runs once it was read. */
export type SystemAlert = (title: string, text: string, button: string, onPress: () => void) => void;
