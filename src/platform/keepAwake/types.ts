/** The screen stays lit while a component that uses this is drawn, and `isActive` isn't false. */
export type UseKeepAwake = (isActive?: boolean) => void;
