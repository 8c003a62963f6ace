/*
 * Assigns the two backup searches to one worker, built once for the given map service and
 * registered as `latest`.
 */
import { REVERSE_ADDRESS_BACKUP, SEARCH_ADDRESS_BACKUP } from '../actions/actionTypes';
import type { SpecialWatchers } from '../workers/types';
import { addressBackup, type MapGeocoder } from './backupWorker';

export function addressWatchers(map: MapGeocoder): SpecialWatchers {
  const worker = addressBackup(map);
  return {
    [SEARCH_ADDRESS_BACKUP]: { kind: 'latest', worker },
    [REVERSE_ADDRESS_BACKUP]: { kind: 'latest', worker },
  };
}
