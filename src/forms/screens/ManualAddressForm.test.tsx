import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { navigation } from '@/navigation/navigation';
import { ManualAddressForm } from './ManualAddressForm';

const params = vi.hoisted(() => ({
  form: { values: { address: { id: 3, street: 'rue des Lilas', zipCode: '75011', city: 'Paris' } } },
  handleSelect: vi.fn(),
}));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useRoute: () => ({ params }),
}));
vi.mock('react-native-safe-area-context', async (original) => ({
  ...(await original<object>()),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

it('completes the address of the form, and leaves only once for two quick presses', () => {
  const pop = vi.spyOn(navigation, 'pop').mockReturnValue();
  render(<ManualAddressForm />);
  fireEvent.change(screen.getByTestId('Input/number'), { target: { value: '12 bis' } });
  for (let press = 0; press < 2; press++) fireEvent.click(screen.getByTestId('Input/submit/'));
  expect(params.handleSelect).toHaveBeenCalledExactlyOnceWith({
    number: '12 bis',
    street: 'rue des Lilas',
    zipCode: '75011',
    city: 'Paris',
  });
  expect(pop).toHaveBeenCalledTimes(1);
});
