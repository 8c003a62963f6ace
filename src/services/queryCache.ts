import type { QueryClient } from '@tanstack/react-query';
import type { Handle } from './handles';

/** The answers that screens keep by query, filled with the first of them. The end of a session empties them. */
export const queryCache: Handle<Pick<QueryClient, 'clear' | 'invalidateQueries'>> = { current: null };
