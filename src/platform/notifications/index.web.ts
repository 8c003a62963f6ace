import type { Notifications } from './types';

/** Push notifications belong to the phones. */
export const notifications: Notifications = { onOpened: () => () => {} };
