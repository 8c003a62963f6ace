import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { searchActions } from '@/store/slices/mainSearch';
import { NewFlatListEntities, type NewFlatListEntitiesProps } from './NewFlatListEntities';

const day = (...hours: string[]) => [
  {
    id: '2024-05-13',
    availabilities: hours.map((hour) => ({ id: hour, startDateTime: `2024-05-13T${hour}:00+02:00` })),
  },
];
const card = (id: string, nextAvailabilities?: ReturnType<typeof day>, more?: object) =>
  new CardHcd({ id, type: 'CENTER', center: { id, name: `Centre ${id}` }, ...more }, nextAvailabilities);

const draw = (props: NewFlatListEntitiesProps) =>
  render(
    <WithStore>
      <NewFlatListEntities headerComponent={<>Filtres</>} {...props} />
    </WithStore>,
  );

it('says why there is nothing once it knows', () => {
  const { dispatch } = startStore();
  const { unmount } = draw({ isLoading: true });
  expect(screen.queryByText(/Veuillez|Aucun/)).toBeNull();
  expect(screen.getByText('Filtres')).toBeTruthy();
  unmount();
  draw({});
  expect(screen.getByText(/Veuillez sélectionner une ville/)).toBeTruthy();
  act(() => void dispatch(searchActions.location.setItem({ city: 'Lyon' })));
  expect(screen.getByText(/Aucun résultat ne correspond/)).toBeTruthy();
});

it('opens a card, or its calendar, which gives the focus back', async () => {
  startStore(() => ({ items: [] }));
  const handleItemPress = vi.fn();
  const later = { settings: { firstPhysicalFreeTimeslot: '2024-05-14T09:00:00Z' } };
  const none = { nextAvailabilities: null };
  const cards = [
    card('a', day('09', '10')),
    card('b', day()),
    card('c', undefined, none),
    card('d', undefined, later),
  ];
  draw({ data: cards, handleItemPress });
  const cardOf = (id: string) => within(screen.getByTestId(`EntityCard/${id}`));
  expect(cardOf('a').getByText('09:00')).toBeTruthy();
  expect(cardOf('a').getAllByText('-')).toHaveLength(1);
  expect(cardOf('b').getAllByText('-')).toHaveLength(3);
  expect(cardOf('c').getByText('Prise de RDV par téléphone')).toBeTruthy();
  expect(cardOf('d').getByText('Prochaine disponibilité : Mardi 14 mai')).toBeTruthy();

  const [calendar, ...others] = screen.getAllByTestId('EntityCard/date');
  expect(others).toHaveLength(1);
  calendar?.focus();
  await act(async () => void fireEvent.click(calendar as HTMLElement));
  expect(handleItemPress).not.toHaveBeenCalled();
  expect(document.activeElement).not.toBe(calendar);
  expect(screen.getByText('Suivant')).toBeTruthy();
  await act(
    async () => void fireEvent.click(screen.getAllByRole('button', { name: 'Fermer' })[0] as HTMLElement),
  );
  expect(document.activeElement).toBe(calendar);
  fireEvent.click(screen.getByTestId('EntityCard/a'));
  expect(handleItemPress).toHaveBeenCalledExactlyOnceWith(cards[0]);
});
