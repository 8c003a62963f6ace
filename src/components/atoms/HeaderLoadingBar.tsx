// The app doesn't use this file yet.
/** Headers keep a place for it; loading is shown by the screens themselves. */
export const HeaderLoadingBar = () => null;
