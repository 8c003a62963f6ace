import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { queryCache } from '@/services/queryCache';

const queryClient = new QueryClient();
queryCache.current = queryClient;

/** Around every part that comes after the first screen, which asks nothing by query and does without the library. */
export const Queries = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
