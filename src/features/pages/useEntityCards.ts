import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Dispatch } from 'redux';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord, CrudAction, RequestFailure } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { useReturn } from '@/hooks/useReturn';
import { useSteadyCallback } from '@/hooks/useSteadyCallback';
import { CardHcd } from '@/models/CardHcd';
import { hcdActions, patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import { getSelectedCenter, isPractitioner } from './entityCards';

interface Loaded {
  card: CardHcd;
  /** All cards of a practitioner; a centre has one. */
  cards: CardHcd[];
}

const { cardsActions, centersActions, practitionersActions } = patActions;

/** Without what names the wanted cards, the platform would answer with everybody's. */
function requestOf(item: AnyRecord) {
  if (isPractitioner(item)) return item.url ? cardsActions.getList({ url: item.url }) : undefined;
  const centerId = item.center?.id ?? item.id;
  return centerId ? centersActions.getList({ centerId }) : undefined;
}

const refused = (status: number) =>
  Object.assign(new Error('No cards'), { status, code: 'ENTITY_NOT_FOUND' });

/** These cards are everybody's: whoever signs in or out meanwhile still wants to see them. */
async function read(dispatch: Dispatch, request: CrudAction): Promise<AnyRecord[]> {
  const answer = await asyncActions(dispatch, request).catch((failure: RequestFailure) => {
    if (failure.code !== 'LOGIN_CHANGED') throw failure;
    return asyncActions(dispatch, request);
  });
  // Some gateways answer with a page of their own, and call it a success.
  if (!Array.isArray(answer?.items)) throw refused(502);
  return answer.items;
}

/** A favourite names a practitioner and one centre; the page's address leads to the cards at all of them. */
async function withAddress(dispatch: Dispatch, item: AnyRecord): Promise<AnyRecord> {
  const { url, practitionerId, center } = item;
  if (url || !practitionerId) return item;
  const query = { practitionerId, rootCenterId: center?.id };
  const [found] = await read(dispatch, practitionersActions.getList(query));
  return { ...item, url: found?.url };
}

/** `known` are the cards of the last search, among which a centre may be that has no answer of its own. */
async function loadCards(dispatch: Dispatch, given: AnyRecord, known: () => CardHcd[]): Promise<Loaded> {
  const item = await withAddress(dispatch, given);
  const request = requestOf(item);
  if (!request) throw refused(404);
  const cards = (await read(dispatch, request)).map((record) => new CardHcd(record));
  const card = isPractitioner(item)
    ? getSelectedCenter(cards, item.center?.id)
    : (cards[0] ?? known().find(({ id }) => id === item.id));
  // Whoever has left the platform has none.
  if (!card) throw refused(404);
  return { cards, card };
}

/**
 * Loads what a page shows. Each page keeps its own cards, as others can lie above it and load theirs.
 * While it is in front, the store holds them too, for whatever is opened from here.
 */
export function useEntityCards(item: AnyRecord) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [loaded, setLoaded] = useState<Loaded>();
  const [failure, setFailure] = useState<RequestFailure>();
  /** The free times that a search found for `item` have passed since, or been taken. */
  const [isSearchOld, setSearchOld] = useState(false);
  const isRunning = useRef(false);

  const load = useSteadyCallback(() => {
    if (isRunning.current) return;
    isRunning.current = true;
    loadCards(dispatch, item, () => store.getState().hcd.items)
      .then(setLoaded, setFailure)
      .finally(() => {
        isRunning.current = false;
      });
  });

  const isCenter = !isPractitioner(item);
  useFocusEffect(
    useCallback(() => {
      if (!loaded) load();
      else if (isCenter) dispatch(centersActions.setItems(loaded.cards));
      else {
        dispatch(cardsActions.setItems(loaded.cards));
        dispatch(hcdActions.getActions().setItem(loaded.card));
      }
    }, [dispatch, load, loaded, isCenter]),
  );

  useReturn(() => {
    setSearchOld(true);
    load();
  });
  const retry = () => {
    setFailure(undefined);
    load();
  };
  return { ...loaded, failure, retry, isSearchOld };
}
