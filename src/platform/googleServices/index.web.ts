import type { HasGoogleServices } from './types';

/** A browser draws its maps itself. */
export const hasGoogleServices: HasGoogleServices = () => Promise.resolve(true);
