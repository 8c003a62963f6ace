/*
 * Renders the select screen with mocked route parameters and follows one pick from press to
 * callback.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { navigation } from '@/navigation/navigation';
import { SearchableSelect } from './SearchableSelect';

/**
 * vi.mock is hoisted above the imports, so what its factory refers to is hoisted too. The holder
 * object lets a test swap the parameters before it renders.
 */
const params = vi.hoisted(() => ({ current: {} }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useRoute: () => ({ params: params.current }),
}));

it('lists specialities in the order of the alphabet, and closes before it hands one over', () => {
  const steps: string[] = [];
  vi.spyOn(navigation, 'pop').mockImplementation(() => void steps.push('closed'));
  params.current = {
    type: 'FindImmediateTlcSpeciality',
    data: [{ name: 'Ophtalmologue' }, { name: 'Échographiste' }, { name: 'Cardiologue' }],
    onSelect: ({ name }: { name: string }) => steps.push(name),
  };
  render(<SearchableSelect />);
  // Sorted, the rows are Cardiologue, Échographiste, Ophtalmologue, so index 1 is the accented
  // one. Comparing bare character codes would put it last.
  fireEvent.click(screen.getByTestId('SearchableSelect/Item/1'));
  expect(steps).toEqual(['closed', 'Échographiste']);
});
