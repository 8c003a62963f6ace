// The app doesn't use this file: what stands here draws nothing.
/** Headers keep a place for it; loading is shown by the screens themselves. */
export const HeaderLoadingBar = () => null;
