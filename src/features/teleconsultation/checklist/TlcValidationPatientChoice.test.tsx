import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { t } from '@/services/translation';
import { setPractitionerForTlc } from '@/store/slices/globalActions';
import { TeleconsultationValidationListStyles } from './styles';
import { TlcValidationPatientChoice } from './TlcValidationPatientChoice';

vi.mock('@/components/booking/UserProfiles', () => ({
  UserProfiles: ({ onSelect }: { onSelect: (profile: AnyRecord) => void }) =>
    ['unknown', 'known'].map((id) => (
      <button type="button" key={id} onClick={() => onSelect({ id })}>
        {id}
      </button>
    )),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['refuses whom the centre does not know', ['unknown'], [], 'LIMITED_TO_PATIENT'],
  [
    'takes the newest choice, whenever the earlier one is refused',
    ['unknown', 'known'],
    ['known'],
    undefined,
  ],
])('%s', async (_case, choices, taken, title) => {
  const { dispatch, getState } = startStore(async (_request, { payload }) => {
    const isKnown = JSON.stringify(payload).includes('"known"');
    await new Promise((resolve) => setTimeout(resolve, isKnown ? 100 : 500));
    if (!isKnown) throw Object.assign(refusal(400, 'BAD_REQUEST'), { subCodes: ['UNAUTHORIZED'] });
    return { items: [{}] };
  });
  dispatch(setPractitionerForTlc({ settings: { teleconsultationPatientLimitation: 'CENTER' } }));
  const validate = vi.fn();
  const step = {
    initialValue: false,
    unvalidate: vi.fn(),
    styleSelect: TeleconsultationValidationListStyles,
  };
  render(
    <WithStore>
      <TlcValidationPatientChoice {...step} validate={validate} />
    </WithStore>,
  );
  for (const name of choices) fireEvent.click(screen.getByText(name));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(validate.mock.calls.map(([{ id }]) => id)).toEqual(taken);
  const modal = getState().overlay.modal as AnyRecord;
  expect(modal?.title).toBe(title && t(title));
});
