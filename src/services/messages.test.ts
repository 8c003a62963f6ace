import { combineReducers, createStore, type Store } from 'redux';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { errorCatalog } from './errorCatalog';
import { ReduxStore } from './handles';
import {
  displayMessage,
  error,
  hideModal,
  messageConfirm,
  messageError,
  messageSuccess,
  messageToast,
} from './messages';
import { overlayReducers } from '@/store/slices/overlay';
import type { RootState } from '@/store/types';

beforeEach(() => {
  ReduxStore.current = createStore(
    combineReducers({ overlay: overlayReducers }),
  ) as unknown as Store<RootState>;
});

const overlay = (name: 'modal' | 'toast') => {
  const entry = ReduxStore.current?.getState().overlay[name];
  return entry === false ? null : entry;
};

it('shows no dialog without a text', () => {
  displayMessage('');
  expect(overlay('modal')).toBeNull();
});

it('asks a question, runs the answer, then hides the dialog', () => {
  const dialogDuring: unknown[] = [];
  const answer = () => dialogDuring.push(overlay('modal')?.showModal);

  messageConfirm('confirm_account_deletion', answer);
  expect(overlay('modal')).toMatchObject({ title: 'Veuillez confirmer', dualButton: true });
  expect(overlay('modal')?.mainTxt).not.toBe('confirm_account_deletion');
  overlay('modal')?.onPress();
  expect([dialogDuring, overlay('modal')]).toEqual([[true], null]);

  messageConfirm('cancel', answer, null, { noTraduction: true, title: 'Annuler ?' });
  expect(overlay('modal')).toMatchObject({ title: 'Annuler ?', mainTxt: 'cancel' });
  overlay('modal')?.onClose();
  expect([dialogDuring, overlay('modal')]).toEqual([[true], null]);
});

it('never shows a success in the look of the error before it', () => {
  messageToast('Refusé', {}, 'error');
  expect(overlay('toast')?.type).toBe('error');
  messageSuccess('Enregistré');
  expect(overlay('toast')).toMatchObject({ message: 'Enregistré', type: undefined });
});

it('leaves the dialog of an error open when its button has its own action', () => {
  const confirm = vi.fn();
  messageError('Erreur', confirm);
  overlay('modal')?.onPress();
  expect(confirm).toHaveBeenCalledOnce();
  expect(overlay('modal')).not.toBeNull();
});

describe('error', () => {
  it.each([
    [
      'an entry of the catalogue',
      errorCatalog.GLOBAL.SERVER_ERROR,
      {},
      /\(code : 1\).*contactez-nous au [\d ]+\./s,
    ],
    [
      'a refusal of the bank',
      errorCatalog.PAYMENT.INSUFFICIENT_FUNDS,
      {},
      /\(code : s_506\).*contacter votre banque/s,
    ],
    ['anything else', { code: 3 }, {}, /^Erreur inattendue.*\(code : -1\)/s],
    ['an entry without a code', ['Panne'], { code: 7 }, /^Panne \(code : 7\)/],
    [
      'a message of its own',
      ['Panne', 8],
      { message: 'Réseau coupé', code: 7 },
      /^Réseau coupé \(code : 8\)/,
    ],
  ])('words %s', (_case, entry, options, text) => {
    error(entry, options);
    expect(overlay('modal')?.mainTxt).toMatch(text);
  });

  it('adds the technical details of the failure, without its empty parts', () => {
    error(errorCatalog.TLC.CANT_CREATE, {
      data: { e: { code: 'REFUSED', subCodes: ['a', 'b'], message: '' } },
    });
    expect(overlay('modal')?.subTxt).toBe('Détails techniques : REFUSED - a-b');
  });

  it('closes by its button alone, unless the caller has an action for it', () => {
    const confirm = vi.fn();
    error(errorCatalog.GLOBAL.SERVER_ERROR, { onConfirm: true });
    overlay('modal')?.onClose();
    expect(overlay('modal')).not.toBeNull();
    overlay('modal')?.onPress();
    expect(overlay('modal')).toBeNull();

    error(errorCatalog.GLOBAL.SERVER_ERROR, { withoutAlert: true });
    expect(overlay('modal')).toBeNull();

    error(errorCatalog.GLOBAL.SERVER_ERROR, { withoutAlert: true, onConfirm: confirm });
    overlay('modal')?.onPress();
    expect(confirm).toHaveBeenCalledOnce();
    hideModal();
  });
});
