import { Appointments } from '@/models/Appointments';
import { CardHcd } from '@/models/CardHcd';
import { dayjs } from '@/services/dates/dayjs';

const settings = { firstPhysicalFreeTimeslot: dayjs().add(1, 'day').hour(9).minute(5).toISOString() };
export const cards = ['Martin', 'de La Rochefoucauld-Montmorency', 'Roux', 'Petit'].map(
  (lastName, index) =>
    new CardHcd({
      id: lastName,
      type: 'PRACTITIONER',
      settings,
      publicInformation: {
        mainPicture: { s3Id: `portrait_200${index + 1}` },
        address: { city: 'Lyon', zipCode: '69002' },
      },
      professional: { firstName: 'Anne-Sophie', lastName, speciality: { name: 'Cardiologue' } },
      center: { id: 'bellecour', name: 'Centre Bellecour' },
    }),
);

const TELECONSULTATION = 'TELECONSULTATION';
export const appointments = [
  { hours: 0.1, type: TELECONSULTATION, patient: { firstName: 'Zoé' } },
  { hours: 3, type: 'PHYSICAL', appointmentStatus: 'CANCELLED' },
  { hours: 26, type: TELECONSULTATION, substituteData: { firstName: 'Jean', lastName: 'Bernard' } },
  { hours: 200, type: 'PHYSICAL', fav: true },
].map(
  ({ hours, ...record }, index) =>
    new Appointments({
      id: `gallery${index}`,
      appointmentStatus: 'NONE',
      startDate: dayjs().add(hours, 'hour').toISOString(),
      endDate: dayjs()
        .add(hours + 0.5, 'hour')
        .toISOString(),
      cardHcd: cards[index],
      ...record,
    }),
);
