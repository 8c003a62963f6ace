import type { AnyRecord } from '../../core/types';
import {
  centerSpeciality,
  expertisesOf,
  immediateWindow,
  isWithin,
  type Center,
  type Directory,
  type Practice,
  type Practitioner,
} from './directory';
import { hashOf } from './seeded';
import { closedWeekday, firstSlot } from './slots';

const DAYS = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY'];

const openingSchedules = (closed?: number) =>
  Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 0].map((day) => {
      const isActive = day !== 0 && day !== closed;
      const schedules = [
        { startTime: '09:00', endTime: '12:00' },
        { startTime: '14:00', endTime: '17:30' },
      ];
      return [DAYS[day], { isActive, schedules: isActive ? schedules : [] }];
    }),
  );

function officeInformation(center: Center, closed?: number) {
  // Everybody may walk into a centre or a pharmacy.
  const hasDoor = (what: string, share: number) =>
    center.kind === 'practice' && hashOf(center.id + what) < share;
  return {
    phoneNumber: center.phoneNumber,
    openingSchedules: openingSchedules(closed),
    officeAccessibility: {
      digitalCode: hasDoor('code', 0.3) ? '24B68' : '',
      interphone: hasDoor('bell', 0.3) ? 'Cabinet médical' : '',
      parkingCode: hasDoor('parking', 0.1) ? '1789' : '',
      floor: center.floor,
      hasElevatorAccess: center.floor !== 'RDC',
      hasHandicapAccess: hashOf(`${center.id}access`) < 0.8,
      meansOfTransport: `Bus et tramway, arrêt « ${center.address.streetType} ${center.address.street} »`,
    },
  };
}

const picture = (id: string) => ({ s3Id: id });

const professionalOf = (practitioner: Practitioner): AnyRecord => {
  const { id, code, name, shortName, isParamedical } = practitioner.speciality;
  return {
    id: practitioner.id,
    practitionerId: practitioner.id,
    cpsId: practitioner.cpsId,
    url: practitioner.url,
    firstName: practitioner.firstName,
    lastName: practitioner.lastName,
    isDemo: false,
    avatarS3Id: `portrait_${practitioner.id}`,
    speciality: { id, code, name, shortName, isParamedical },
  };
};

const centerInformation = (center: Center) => ({
  mainPicture: picture(`place_${center.id}`),
  pictures: [picture(`place_${center.id}`)],
  address: center.address,
  officeInformation: officeInformation(center),
  paymentMethods: ['CB', 'CASH'],
  refundMethods: ['VITAL_CARD', 'THIRD_PARTY_PAYER'],
});

const centerRecord = (center: Center, isDefault: boolean): AnyRecord => ({
  id: center.id,
  url: center.url,
  name: center.name,
  parentCenter: center.parent ? { id: center.parent.id, name: center.parent.name } : null,
  isDefault,
  isVaccinationPlace: center.kind === 'vaccination',
  speciality: centerSpeciality(center),
  publicInformation: centerInformation(center),
});

/** Who belongs to the first sector asks what the health insurance pays. All others set their own fees. */
const priceOf = ({ sector }: Practitioner, label: string, price: number) =>
  sector === 'SECTOR1'
    ? { label, type: 'CONVENTIONED', price, minPrice: 0, maxPrice: 0 }
    : { label, type: 'FREE', price: 0, minPrice: price, maxPrice: price + 20 };

/** The card with what one practice says otherwise; parts are changed field by field. */
function withOwn(card: AnyRecord, own: AnyRecord = {}): AnyRecord {
  const isPart = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
  const changes = Object.entries(own).map(([key, value]) => [
    key,
    isPart(value) ? { ...card[key], ...value } : value,
  ]);
  return { ...card, ...Object.fromEntries(changes) };
}

export function practiceCard(practice: Practice, isTaken: (slotId: string) => boolean): AnyRecord {
  const { practitioner, center } = practice;
  const { speciality } = practitioner;
  const { start, end } = immediateWindow(Date.now());
  const card = {
    id: practice.id,
    type: 'PRACTITIONER',
    url: practitioner.url,
    speciality: null,
    substituteData: practice.substitute ?? null,
    professional: professionalOf(practitioner),
    center: centerRecord(center, practice.isDefault),
    publicInformation: {
      mainPicture: picture(`portrait_${practitioner.id}`),
      pictures: [picture(`place_${center.id}`)],
      expertises: expertisesOf(practitioner),
      address: center.address,
      officeInformation: {
        ...officeInformation(center, closedWeekday(practice)),
        // An agenda of its own keeps to no such hours.
        ...(practice.agenda && { openingSchedules: {} }),
      },
      officeDescription: practitioner.description,
      externalLink: '',
      spokenLanguages: practitioner.languages,
      curriculums: [
        {
          degree: speciality.isParamedical ? 'Diplôme professionnel' : 'Diplôme d’État de docteur',
          graduationDate: `${practitioner.graduation}-06-30`,
        },
      ],
      conventionSectors: [practitioner.sector],
      paymentMethods: ['CB', 'CASH', 'CHECK'].slice(0, 2 + (Number(practitioner.id) % 2)),
      refundMethods: [
        ...(practitioner.sector === 'NOT_AFFILIATED' ? [] : ['VITAL_CARD']),
        ...(practitioner.thirdParty ? ['THIRD_PARTY_PAYER'] : []),
      ],
      pricing: [
        priceOf(practitioner, 'Consultation', speciality.price),
        priceOf(practitioner, 'Consultation longue', speciality.price + 15),
      ],
    },
    settings: {
      clientNorvelle: true,
      isOnlineAppointment: practice.isOnlineAppointment,
      isTeleconsultation: practice.isTeleconsultation,
      isVisibleOnline: !practice.isHidden,
      timeZone: 'Europe/Paris',
      maxTeleconsultationPrice: speciality.price,
      teleconsultationPatientLimitation: practice.acceptsNewPatients ? 'PUBLIC' : 'CENTER',
      teleconsultationAvailabilityStartTime: practice.isAvailableNow ? new Date(start).toISOString() : null,
      teleconsultationAvailabilityEndTime: practice.isAvailableNow ? new Date(end).toISOString() : null,
      firstPhysicalFreeTimeslot: firstSlot(practice, 'PHYSICAL', isTaken)?.startDateTime ?? null,
      firstTeleconsultationFreeTimeslot:
        firstSlot(practice, 'TELECONSULTATION', isTaken)?.startDateTime ?? null,
    },
    consultationReasons: practice.reasons,
    waitingRoomPatientNumber:
      practice.waitingPatients ?? (practice.isAvailableNow ? Math.floor(hashOf(practice.id) * 4) : 0),
  };
  return withOwn(card, practice.card);
}

/** Each once, though several practitioners offer it. */
const reasonsOf = (practices: Practice[]) => [
  ...new Map(practices.flatMap(({ reasons }) => reasons.map((reason) => [reason.name, reason]))).values(),
];

export function centerCard(
  center: Center,
  directory: Directory,
  isTaken: (slotId: string) => boolean,
): AnyRecord {
  const practices = directory.practices.filter((practice) => isWithin(practice.center, center.id));
  const firstOf = (kind: 'PHYSICAL' | 'TELECONSULTATION') =>
    practices
      .flatMap((practice) => firstSlot(practice, kind, isTaken)?.startDateTime ?? [])
      .toSorted()
      .at(0) ?? null;
  return {
    id: center.id,
    type: 'CENTER',
    url: center.url,
    name: center.name,
    speciality: centerSpeciality(center),
    center: {
      ...centerRecord(center, true),
      practitioners: practices.map(({ practitioner, isHidden }) => ({
        ...professionalOf(practitioner),
        isSecret: false,
        isVisibleOnline: !isHidden,
        publicInformation: { mainPicture: picture(`portrait_${practitioner.id}`) },
      })),
    },
    publicInformation: centerInformation(center),
    settings: {
      clientNorvelle: true,
      isOnlineAppointment: practices.length > 0,
      isTeleconsultation: practices.some(({ isTeleconsultation }) => isTeleconsultation),
      isVisibleOnline: true,
      timeZone: 'Europe/Paris',
      firstPhysicalFreeTimeslot: firstOf('PHYSICAL'),
      firstTeleconsultationFreeTimeslot: firstOf('TELECONSULTATION'),
    },
    consultationReasons: reasonsOf(practices),
  };
}
