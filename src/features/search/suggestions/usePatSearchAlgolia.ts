import { useEffect, useState } from 'react';
import { suggestionsActions } from '@core/suggestions/suggestionsActions';
import type { RequestFailure } from '@core/types';
import { getEnv } from '@/config/getEnv';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { practitionersGetCardsHcdsFromIds, type CardsById } from './availableNow';
import { normaliseQuery } from './highlight';

/** The end of the newest query, for its text. */
interface Answer {
  text: string;
  failure?: RequestFailure;
}

/** An answer that can't be read ends in a plain error, and has no status that would tell it from a lost connection. */
const withStatus = (failure: RequestFailure): RequestFailure =>
  ['Error', 'SyntaxError'].includes(failure.name) ? Object.assign(failure, { status: 500 }) : failure;

/** What the typed text may mean, and which of the practitioners take video consultations now. */
export function usePatSearchAlgolia(toQuery = normaliseQuery) {
  const dispatch = useAppDispatch();
  const searchResults = useAppSelector(({ suggestions }) => suggestions.items);
  const isOwnSearchUp = useAppSelector(({ global }) => global.connectionStatus?.nodeAlgolia ?? false);
  const isDemo = useAppSelector(({ users }) => Boolean(users.item?.userPatientInformation?.isDemo));
  const [cardsHcdConsolidatedDatas, setCards] = useState<CardsById>({});
  const [answer, setAnswer] = useState<Answer>();

  const handleSearchAlgolia = (text?: string) => {
    if (!text?.trim()) {
      dispatch(suggestionsActions.setItems([]));
      return;
    }
    const query = toQuery(text);
    // Where no hosted search stands in for it, the platform's own says best what is wrong.
    const isOwn = isOwnSearchUp || !getEnv('ALGOLIA_APP_ID');
    const search = isOwn
      ? suggestionsActions.searchViaBackend(query, { isDemo, url: getEnv('URL_NODE') })
      : suggestionsActions.search(query, { isDemo });
    dispatch({
      ...search,
      onSuccess: () => setAnswer({ text }),
      onError: (failure: RequestFailure) => setAnswer({ text, failure: withStatus(failure) }),
    });
  };

  const ids = JSON.stringify(searchResults.map(({ id }) => id));
  useEffect(() => {
    let isCurrent = true;
    practitionersGetCardsHcdsFromIds(JSON.parse(ids)).then(
      (cards) => isCurrent && setCards(cards),
      // Without an answer nobody gets a dot, and the suggestions serve all the same.
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [ids]);

  return { searchResults, handleSearchAlgolia, cardsHcdConsolidatedDatas, answer };
}
