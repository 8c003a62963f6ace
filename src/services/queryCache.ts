import type { QueryClient } from '@tanstack/react-query';
import type { Handle } from './handles';

/** The answers that screens keep by query, filled by the app root. The end of a session empties them. */
export const queryCache: Handle<Pick<QueryClient, 'clear'>> = { current: null };
