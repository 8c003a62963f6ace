// The app doesn't use this file yet.
/** The top bar has no buttons of its own yet. */
export const NavigationTopBarButton = () => null;
