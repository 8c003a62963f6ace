/** One action resets five slices: overlay, global, tunnel, dev and permissions. */
export const CLEAN = 'CLEAN';

export const cleanSlices = () => ({ type: CLEAN }) as const;
