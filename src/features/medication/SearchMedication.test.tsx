import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SearchMedication } from './SearchMedication';

type Answer = (response: Response) => void;

/** The searches that the database got and when it shall answer them. */
let searches: { q: string; answer: Answer; isStopped: () => boolean }[];

const found = (...names: string[]) =>
  Response.json({ data: { searchDrugs: names.map((name) => ({ idProduit: name, libelleCourt: name })) } });
const page = () => new Response('<html>', { headers: { 'content-type': 'text/html' } });

const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const type = (value: string) =>
  fireEvent.change(screen.getByTestId('MedicationSearch/HeaderSearchBar/SearchBar'), { target: { value } });
const answer = async (response: Response) => {
  searches.at(-1)?.answer(response);
  await pass(10);
};
/** Without the arrow's glyph, whose font may have come or not. */
const rows = () =>
  screen
    .queryAllByTestId(/^SearchMedication\//)
    .map(({ textContent }) => textContent.replace(/\p{Co}/gu, ''));
const texts = () => searches.map(({ q }) => q);

beforeEach(async () => {
  vi.useFakeTimers();
  searches = [];
  vi.stubGlobal('fetch', (_url: string, { body, signal }: RequestInit) => {
    const { q } = JSON.parse(String(body)).variables;
    return new Promise<Response>((resolve) =>
      searches.push({ q, answer: resolve, isStopped: () => Boolean(signal?.aborted) }),
    );
  });
  render(
    <QueryClientProvider client={new QueryClient()}>
      <SearchMedication />
    </QueryClientProvider>,
  );
  await pass(10);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('searches once for each pause, and never shows an older answer for a newer text', async () => {
  expect(texts()).toEqual(['']);
  for (const text of ['i', 'ib', 'ibu']) {
    type(text);
    await pass(600);
  }
  expect(texts()).toEqual(['']);
  await pass(500);
  expect(texts()).toEqual(['', 'ibu']);
  expect(searches[0]?.isStopped()).toBe(true);
  searches[0]?.answer(found('Aspirine'));
  await answer(found('Ibuprofène'));
  expect(rows()).toEqual(['Ibuprofène']);

  type('ibux');
  await pass(500);
  type('ibu');
  await pass(1100);
  expect(texts()).toHaveLength(2);
});

it('tells a drug that does not exist from a search that failed', async () => {
  await answer(found());
  type('  ');
  expect(screen.queryByText('Veuillez renseigner le médicament cherché.')).toBeNull();
  await pass(1100);
  expect(texts().at(-1)).toBe('  ');
  await answer(found());
  screen.getByText('Aucun médicament ne correspond à votre recherche.');

  type('ibu');
  await pass(1100);
  for (const wait of [1000, 2000, 4000, 0]) {
    await answer(page());
    await pass(wait);
  }
  expect(screen.queryByText('Aucun médicament ne correspond à votre recherche.')).toBeNull();
  screen.getByText(/Une erreur technique est survenue/);
  fireEvent.click(screen.getByTestId('FailedRead/Retry'));
  await pass(10);
  await answer(found('Ibuprofène'));
  expect(rows()).toEqual(['Ibuprofène']);
});
