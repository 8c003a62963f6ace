import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { expect, it } from 'vitest';
import type { AnyAction } from '@core/types';
import { appManifest } from '@/config/appManifest';
import { resourceActions } from '@/store/resourceActions';
import { rootReducer } from '@/store/rootReducer';
import { firstLaunchAction, setAppVersion } from '@/store/slices/globalActions';
import { showOverlay } from '@/store/slices/overlay';
import { incrementTlc } from '@/store/slices/stats';
import type { RootState } from '@/store/types';
import { CleanAppState, versionKey } from './CleanAppState';

const current = versionKey(appManifest);
const { usersActions } = resourceActions.shared;
const used = [usersActions.setItem({ id: 7 }), showOverlay('modal', { title: 'T' }), incrementTlc()];

const after = (...actions: AnyAction[]) => actions.reduce(rootReducer, rootReducer(undefined, { type: 'X' }));

/** Starts the app over what was saved. */
function startOver(saved: RootState) {
  const store = createStore(rootReducer, saved);
  render(
    <Provider store={store}>
      <CleanAppState />
    </Provider>,
  );
  return store;
}

it.each([
  ['on a new phone', [], { firstLaunch: true }],
  ['after an update', [...used, setAppVersion('1.0.0-1'), firstLaunchAction(false)], { firstLaunch: false }],
  ['after an update before the introduction was seen', [setAppVersion('1.0.0-1')], { firstLaunch: true }],
])('knows %s whether to show the introduction', (_case, actions, global) => {
  const { getState } = startOver(after(...actions));
  expect(getState().global).toMatchObject({ lastAppVersion: current, ...global });
});

it('starts afresh after an update what the screens left, and keeps the account', () => {
  const update = startOver(after(...used, setAppVersion('1.0.0-1'))).getState();
  expect(update).toMatchObject({
    overlay: { modal: false },
    users: { item: { id: 7 } },
    stats: { tlcCount: 1 },
  });
  const restart = startOver(after(...used, setAppVersion(current))).getState();
  expect(restart.overlay.modal).toEqual({ title: 'T' });
});

it('takes over the account that an earlier version kept elsewhere', () => {
  const account = { id: 3, token: 'T' };
  const { getState } = startOver({ ...after(), authentication: { account, failure: false } });
  expect(getState()).toMatchObject({ users: { item: account }, authentication: { account: null } });
});

it('shows no introduction to a patient whose session ended', () => {
  const store = startOver(after(...used, setAppVersion(current), firstLaunchAction(false)));
  act(() => void store.dispatch({ type: 'LOGOUT_APP' }));
  expect(store.getState().global).toMatchObject({ lastAppVersion: current, firstLaunch: false });
});
