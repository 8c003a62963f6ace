import type { Updates } from './types';

export const updates: Updates = {
  // A page comes with its newest scripts.
  fetch: async () => false,
  restart: () => window.location.reload(),
};
