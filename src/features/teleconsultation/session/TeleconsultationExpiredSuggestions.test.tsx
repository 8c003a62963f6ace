import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { dayjs } from '@/services/dates/dayjs';
import { patActions } from '@/store/resourceActions';
import { setPractitionerForTlc } from '@/store/slices/globalActions';
import { TeleconsultationExpiredSuggestions } from './TeleconsultationExpiredSuggestions';

const speciality = { shortName: 'gp' };
const cardOf = (practitionerId: string) =>
  new CardHcd({
    id: practitionerId,
    type: 'PRACTITIONER',
    professional: { practitionerId, speciality },
    settings: { teleconsultationAvailabilityEndTime: dayjs().add(3, 'hours').toISOString() },
  });

it('keeps the practitioner whom the patient taps twice', () => {
  const { dispatch, getState } = startStore(() => ({}));
  dispatch(setPractitionerForTlc(cardOf('Absent')));
  dispatch(patActions.hcdTlcImmediateActions.setItems(['Absent', 'Zoé', 'Ana'].map(cardOf)));
  render(
    <WithStore>
      <TeleconsultationExpiredSuggestions />
    </WithStore>,
  );
  for (const tap of [1, 2]) fireEvent.click(screen.getByTestId('FlatListEntities/0'), { detail: tap });
  expect(getState().global.findImmediateTlc.practitioner.professional.practitionerId).toBe('Zoé');
});
