import type { AnyRecord } from '@core/types';
import { cleanSlices } from './clean';

export const setTunnelItem = (payload: AnyRecord) => ({ type: 'SET_TUNNEL_ITEM', payload });
/** An empty text as answer marks the step as answered without any field. */
export const addSelection = (field: string, payload: AnyRecord | string) => ({
  type: 'ADD_SELECTION',
  payload,
  field,
});
export const cleanSelections = (payload: string[]) => ({ type: 'CLEAN_SELECTION', payload });
export const setTunnelData = (key: string, item: unknown) => ({
  type: 'SET_TUNNEL_DATA',
  payload: { key, item },
});
export const setTunnelDate = (payload: string) => ({ type: 'SET_TUNNEL_DATE', payload });
export const setTunnelConsultationReason = (payload: AnyRecord) => ({
  type: 'SET_CONSULTATION_REASON',
  payload,
});
export const validationInstructions = (payload: boolean) => ({ type: 'VALIDATION_INSTRUCTIONS', payload });
export const setupTunnel = (payload: AnyRecord) => ({ type: 'SETUP_TUNNEL', payload });
export const resetTunnel = () => ({ type: 'RESET_TUNNEL' });
export const cleanTunnelReducer = cleanSlices;

export const tunnelActions = {
  setTunnelItem,
  addSelection,
  cleanSelections,
  setTunnelData,
  setTunnelDate,
  setTunnelConsultationReason,
  validationInstructions,
  setupTunnel,
  resetTunnel,
  cleanTunnelReducer,
};
