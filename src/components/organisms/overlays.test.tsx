/*
 * Tests the dialogs, sheets and toasts together, mounted around one fresh overlay store per test.
 * The tests open them through the message services or by a dispatched action, then press buttons,
 * send keys or advance a fake clock, and read the screen, the focus or the store. The order
 * matters: the fake clock starts before the mount, and time moves only when `pass` is called.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { TextInput } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Text } from '@/components/atoms/Text';
import { getEnv } from '@/config/getEnv';
import { kelvoCall } from '@/services/device';
import { ReduxStore } from '@/services/handles';
import { displayMessage, messageToast, showModal } from '@/services/messages';
import { overlayReducers, showOverlay, type OverlayState } from '@/store/slices/overlay';
import type { AnyAction } from '@core/types';
import { ActionSheetOverlay } from './ActionSheetOverlay';
import { BottomSheet } from './BottomSheet';
import { ModalView } from './ModalView';
import { ModalViewOverlay } from './ModalViewOverlay';
import { ToastOverlay } from './ToastOverlay';

// The animation library cannot write styles in this runner.
vi.mock('@/hooks/useBottomSheetAnimation', () => ({
  // The gestures are plain Pan objects without callbacks and measure does nothing, so these tests
  // close sheets by button or key and not by a drag.
  useBottomSheetAnimation: () => ({ gesture: Gesture.Pan(), gripGesture: Gesture.Pan(), measure: () => {} }),
}));
// Keeps the module's real exports and replaces only kelvoCall, so a tap on a number can be checked
// without starting a call.
vi.mock('@/services/device', async (original) => ({ ...(await original<object>()), kelvoCall: vi.fn() }));

/**
 * act applies the resulting renders before the next line reads the screen; `void` keeps the
 * dispatched action from becoming the callback's result.
 */
const dispatch = (action: AnyAction) => act(() => void ReduxStore.current?.dispatch(action));
/**
 * Reads the store at the moment of the call, which lets a callback record the state it was called
 * in.
 */
const entry = (name: keyof OverlayState) => ReduxStore.current?.getState().overlay[name];
/**
 * The async form also lets promises settle between timers, which the plain one would not.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * getByRole throws unless exactly one button has the name, so each press also checks that. The
 * async callback makes act wait for promise work that the click starts.
 */
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })));

// The fake clock comes first, so that timers started during the mount are under its control too.
beforeEach(() => {
  vi.useFakeTimers();
  const store = createStore(combineReducers({ overlay: overlayReducers }));
  // Must be the same store as the Provider's, or the helpers above would change a state that the
  // mounted components do not see. The cast is needed as this store has the overlay slice alone.
  ReduxStore.current = store as unknown as typeof ReduxStore.current;
  render(
    <Provider store={store}>
      <ModalViewOverlay />
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <ActionSheetOverlay />
        <BottomSheet />
      </SafeAreaInsetsContext>
      <ToastOverlay />
    </Provider>,
  );
});
// Gives the real clock back, so that it does not stay faked after a test, even one that failed.
afterEach(() => vi.useRealTimers());

it.each(['Continuer', 'Fermer'])('closes a plain message by "%s"', async (button) => {
  act(() => displayMessage('Bonjour'));
  expect(screen.getByText('Attention')).toBeTruthy();
  expect(screen.queryByText('Retour')).toBeNull();
  await press(button);
  expect(screen.queryByText('Bonjour')).toBeNull();
});

it('closes a question that must be answered by its buttons only', async () => {
  act(() => showModal({ mainTxt: 'Bonjour', subTxt: 'Détails', canDismiss: false, dualButton: true }));
  expect(screen.queryByText('Détails')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Fermer' })).toBeNull();
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(screen.getByText('Bonjour')).toBeTruthy();
  await press('Retour');
  expect(screen.queryByText('Bonjour')).toBeNull();
});

// No time passes between the two presses, so the second dialog must take a press straight after it
// replaces the first. The first press runs the handler that opens 'Deux'; only the second can
// reach `answer`.
it('lets a dialog that takes the place of another be answered at once', async () => {
  const answer = vi.fn();
  act(() => showModal({ mainTxt: 'Un', onPress: () => showModal({ mainTxt: 'Deux', onPress: answer }) }));
  await press('Continuer');
  await press('Continuer');
  expect(answer).toHaveBeenCalledOnce();
});

// Renders the dialog directly, beside the mounted overlays, as the text alone is under test.
it('makes the support number of a message a link, and ends the message there', () => {
  const number = getEnv('SUPPORT_PHONE_NUMBER');
  render(<ModalView showModal mainTxt={`Appelez le ${number}.`} />);
  // The query trims the text it compares, so the space before the number does not matter.
  expect(screen.getByText('Appelez le')).toBeTruthy();
  fireEvent.click(screen.getByText(number));
  expect(kelvoCall).toHaveBeenCalled();
  // The full stop after the number must not appear: the message stops at the link.
  expect(screen.queryByText('.')).toBeNull();
});

it('gives the focus to the button of a message, not to the support number before it', () => {
  act(() => displayMessage(`Appelez le ${getEnv('SUPPORT_PHONE_NUMBER')}`));
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Continuer' }));
});

it('gives the focus back to what opened a dialog or a sheet, which Escape closes from a text field too', async () => {
  // Lets timers due within 500 ms of the mount run before the focus is set, so they cannot disturb
  // it afterwards.
  await pass(500);
  // A second render adds the button to the same document but outside the Provider's tree, as
  // something the overlays do not own.
  render(<button>Ouvrir</button>);
  const opener = screen.getByText('Ouvrir');
  opener.focus();
  act(() => displayMessage('Bonjour'));
  await press('Continuer');
  expect(document.activeElement).toBe(opener);

  const content = (
    <>
      <Text h2>Adresse</Text>
      <TextInput autoFocus />
    </>
  );
  dispatch(showOverlay('bottomSheet', { content }));
  // Serves as a check although nothing is expected of it: it throws unless one dialog takes its
  // name from the heading in the content.
  screen.getByRole('dialog', { name: 'Adresse' });
  const street = screen.getByRole('textbox');
  expect(document.activeElement).toBe(street);
  fireEvent.keyDown(street, { key: 'Escape' });
  // The sheet needs this time to close, and the focus is checked only after it.
  await pass(250);
  expect(document.activeElement).toBe(opener);
});

// The second toast replaces the first at 2000 ms and its duration of 0 falls back to 3000, so it
// is due at 5000. It must still stand at 4900, well after the first one's end at 3000, and be gone
// at 5100, with onEnd called once.
it('shows a toast for its whole time from the last one on', async () => {
  const onEnd = vi.fn();
  act(() => messageToast('Un'));
  await pass(2000);
  act(() => messageToast('Deux', { dislayDuration: 0, options: { onEnd } }, 'error'));
  expect(screen.getByText('x')).toBeTruthy();
  await pass(2900);
  expect(screen.getByText('Deux')).toBeTruthy();
  await pass(200);
  expect(screen.queryByText('Deux')).toBeNull();
  expect(onEnd).toHaveBeenCalledOnce();
});

it('leaves a toast that asks for it until it is tapped', async () => {
  act(() => messageToast('Bonjour', { isNotAutoClose: true }));
  // Twenty times the default duration, so a timer that was started by mistake would have fired.
  await pass(60_000);
  fireEvent.click(screen.getByText('Bonjour'));
  expect(screen.queryByText('Bonjour')).toBeNull();
});

// The choice runs its own onPress and the sheet stays: the close button must still be there to
// press. A hidden entry is false in the store, not undefined.
it('leaves it to a choice of the action sheet to hide it', () => {
  const onPress = vi.fn();
  dispatch(showOverlay('actionSheet', { photo: { text: 'Photo', onPress } }));
  fireEvent.click(screen.getByText('Photo'));
  expect(onPress).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByRole('button', { name: 'Fermer' }));
  expect(entry('actionSheet')).toBe(false);
});

it('tells who opened a sheet when it begins to close, and again when it is gone', async () => {
  await pass(500);
  const calls: unknown[] = [];
  dispatch(
    showOverlay('bottomSheet', {
      content: <Text>Bonjour</Text>,
      // Each callback records whether the sheet's entry is still in the store: true while it
      // begins to close, false once it is gone.
      onDismiss: () => calls.push(['dismiss', !!entry('bottomSheet')]),
      onClose: () => calls.push(['close', !!entry('bottomSheet')]),
    }),
  );
  await press('Fermer');
  // A second press during the closing must not announce the dismissal again.
  await press('Fermer');
  expect(calls).toEqual([['dismiss', true]]);
  await pass(250);
  expect(calls).toEqual([
    ['dismiss', true],
    ['close', false],
  ]);
  expect(screen.queryByText('Bonjour')).toBeNull();
});
