import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { PhoneCodeValidation } from '../registration/PhoneCodeValidation';

vi.mock('@/navigation/navigation', () => ({ navigation: {} }));

it.each([
  ['stops asking for the code of a number that is refused', refusal(409, 'USER_ALREADY_EXISTS'), 1],
  ['goes on when the code may be on its way', new TypeError('Failed to fetch'), 0],
])('%s', async (_, failure, times) => {
  const { getState } = startStore(() => {
    throw failure;
  });
  const onRefused = vi.fn();
  render(
    <WithStore>
      <PhoneCodeValidation newPhoneNumber="+33 6 39 98 12 01" country="FR" onRefused={onRefused} />
    </WithStore>,
  );
  await vi.waitFor(() => expect(getState().overlay.modal).toBeTruthy(), 5000);
  expect(onRefused).toHaveBeenCalledTimes(times);
});
