import { useEffect } from 'react';
import { userGetConnected } from '@/models/session';

/** Reads the account again when the screen first shows. */
export function useAuth(): void {
  useEffect(userGetConnected, []);
}
