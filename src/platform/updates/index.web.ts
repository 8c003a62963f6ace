import type { Updates } from './types';

export const updates: Updates = {
  restart: () => window.location.reload(),
};
