import { expect, it } from 'vitest';
import type { AnyAction } from '@core/types';
import { cleanTunnelReducer } from './tunnelActions';
import {
  hideOverlay,
  initialStateReducerOverlay,
  killBottomSheet,
  overlayReducers,
  showOverlay,
  snapOverlayToIndex,
  type OverlayState,
} from './overlay';

const after = (...actions: { type: string }[]) => actions.reduce(overlayReducers, initialStateReducerOverlay);

it.each<[string, keyof OverlayState, AnyAction[], unknown]>([
  [
    'a second show completes an open entry',
    'toast',
    [showOverlay('toast', { message: 'M' }), showOverlay('toast', { type: 'error' })],
    { message: 'M', type: 'error' },
  ],
  [
    'a hidden entry leaves nothing to the next one',
    'modal',
    [showOverlay('modal', { title: 'T' }), hideOverlay('modal'), showOverlay('modal', { mainTxt: 'X' })],
    { mainTxt: 'X' },
  ],
  [
    'a message leaves nothing of the question that it replaces',
    'modal',
    [
      showOverlay('modal', { mainTxt: 'Supprimer ?', dualButton: true, onPress: 'delete' }),
      showOverlay('modal', { mainTxt: 'X' }),
    ],
    { mainTxt: 'X' },
  ],
  [
    'the root sheet starts from the other sheet, not from its own past',
    'bottomSheetV2',
    [
      showOverlay('bottomSheetV2', { content: 'old', isModal: true }),
      showOverlay('bottomSheet', { content: 'Y', scrollable: false }),
      showOverlay('bottomSheetV2', { content: 'X' }),
    ],
    { content: 'X', scrollable: false, triggerOpen: true, indexToSnap: 0 },
  ],
  [
    'a hidden root sheet keeps its content while it slides away',
    'bottomSheetV2',
    [showOverlay('bottomSheetV2', { content: 'X' }), snapOverlayToIndex(1), hideOverlay('bottomSheetV2')],
    { content: 'X', triggerOpen: false, indexToSnap: -1 },
  ],
  [
    'and is gone once it is killed',
    'bottomSheetV2',
    [showOverlay('bottomSheetV2', { content: 'X' }), hideOverlay('bottomSheetV2'), killBottomSheet()],
    false,
  ],
  [
    'any clean action closes everything',
    'modal',
    [showOverlay('modal', { title: 'T' }), cleanTunnelReducer()],
    false,
  ],
])('%s', (_case, name, actions, entry) => {
  expect(after(...actions)[name]).toEqual(entry);
});
