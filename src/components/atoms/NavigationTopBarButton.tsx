// The app doesn't use this file: what stands here draws nothing.
/** The top bar has no buttons of its own yet. */
export const NavigationTopBarButton = () => null;
