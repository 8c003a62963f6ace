import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { colors } from '@/theme/colors';
import { navigation } from './navigation';
import {
  getNavigationModalAsBottomSheetOptions,
  getNavigationModalOptions,
  getNavigationScreenOptions,
  NavigationCloseModal,
} from './options';

it('merges the options of one screen without touching those of the next', () => {
  const flat = { elevation: 0 } as object;
  expect(
    getNavigationScreenOptions('Cartes', { title: 'Autre', headerStyle: flat, headerRight: undefined }),
  ).toMatchObject({
    title: 'Cartes',
    headerStyle: { backgroundColor: colors.primary, elevation: 0 },
  });
  expect(getNavigationScreenOptions('Profil').headerStyle).not.toHaveProperty('elevation');
});

it('lets a modal name itself, but no other screen', () => {
  const extra = { title: 'Choisi', headerStyle: { backgroundColor: 'red' } };
  expect(getNavigationModalOptions('Donné', extra)).toMatchObject(extra);
  expect(getNavigationModalAsBottomSheetOptions('Donné', extra)).toMatchObject({
    title: 'Donné',
    headerShown: false,
  });
});

it('closes a modal after its own action', () => {
  const steps: string[] = [];
  vi.spyOn(navigation, 'pop').mockImplementation(() => void steps.push('pop'));
  const { rerender } = render(<NavigationCloseModal onClose={() => steps.push('own')} />);
  fireEvent.click(screen.getByRole('button', { name: 'Fermer' }));
  rerender(<NavigationCloseModal onClose={true} />);
  fireEvent.click(screen.getByRole('button', { name: 'Fermer' }));
  expect(steps).toEqual(['own', 'pop', 'pop']);
});
