import { expect, it } from 'vitest';
import { InitialStateMainSearch, searchActions, searchReducer } from './mainSearch';

it('sets one field of one part of the search, and resets that part alone', () => {
  const { location, entity } = searchActions;
  const actions = [location.setFocus(true), location.setInputValue('Lyon'), entity.setInputValue('dentiste')];
  const typed = actions.reduce(searchReducer, InitialStateMainSearch);
  expect(typed.location).toMatchObject({ isFocus: true, inputValue: 'Lyon' });

  const reset = searchReducer(typed, entity.resetAll());
  expect(reset.entity).toEqual(InitialStateMainSearch.entity);
  expect(reset.location).toBe(typed.location);
});
