import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Avatar } from './Avatar';

it.each([
  [{ firstName: 'Anne Sophie Marie' }, false, 'AS'],
  [{ firstName: 'Jean-Paul' }, false, 'J'],
  [{ firstName: 'élodie' }, true, 'É'],
  [{ username: 'lea@exemple.fr' }, false, 'l'],
  [{ firstName: '', username: 'lea' }, false, ''],
  [{}, false, ''],
])('shows %o (in capitals: %s) as "%s"', (patient, upper, initials) => {
  const { container } = render(<Avatar patient={patient} upper={upper} noPress />);
  expect(container.textContent).toBe(initials);
});

it('hands the pressed profile over', () => {
  const onPress = vi.fn();
  const patient = { firstName: 'Zoé' };
  render(<Avatar patient={patient} onPress={onPress} />);
  fireEvent.click(screen.getByLabelText('Zoé'));
  expect(onPress).toHaveBeenCalledExactlyOnceWith(patient);
});
