import type { AnyRecord } from '../../core/types';
import type { Account, Appointment, Document } from '../state';
import type { Directory, Practice } from './directory';
import { addDays, atParis, DAY, parisDay } from './parisTime';
import { pdf } from './pdf';
import { picture } from './pictures';

type Kind = 'PHYSICAL' | 'TELECONSULTATION' | 'DIRECT_TELECONSULTATION';
type Visit = [
  owner: string,
  profile: number,
  speciality: string,
  city: string,
  kind: Kind,
  /** Days from today and the hour, or minutes from now. */
  when: [days: number, time: string] | number,
  outcome?: 'BY_PRACTITIONER' | 'COMPLETED',
];

const VISITS: Visit[] = [
  ['anna@example.fr', 0, 'medecin-generaliste', 'Paris', 'PHYSICAL', [2, '10:00']],
  ['anna@example.fr', 1, 'pediatre', 'Paris', 'PHYSICAL', [5, '16:30']],
  ['anna@example.fr', 0, 'medecin-generaliste', 'Paris', 'TELECONSULTATION', [9, '18:15']],
  ['anna@example.fr', 2, 'cardiologue', 'Paris', 'PHYSICAL', [4, '09:30'], 'BY_PRACTITIONER'],
  ['anna@example.fr', 0, 'dermatologue-et-venerologue', 'Paris', 'PHYSICAL', [-12, '11:15'], 'COMPLETED'],
  [
    'anna@example.fr',
    0,
    'medecin-generaliste',
    'Paris',
    'DIRECT_TELECONSULTATION',
    [-33, '20:05'],
    'COMPLETED',
  ],
  ['anna@example.fr', 1, 'chirurgien-dentiste', 'Paris', 'PHYSICAL', [-58, '17:00'], 'COMPLETED'],
  ['paul@example.fr', 0, 'medecin-generaliste', 'Lyon', 'TELECONSULTATION', 10],
  ['paul@example.fr', 1, 'masseur-kinesitherapeute', 'Lyon', 'PHYSICAL', [3, '14:30']],
  ['paul@example.fr', 0, 'medecin-generaliste', 'Lyon', 'PHYSICAL', [-20, '09:15'], 'COMPLETED'],
];

type Paper = [owner: string, visit: number | undefined, category: string, title: string, lines: string[]];

const PAPERS: Paper[] = [
  [
    'anna@example.fr',
    5,
    'PRESCRIPTION',
    'Ordonnance',
    ['Paracétamol 1000 mg', '1 comprimé toutes les 6 heures pendant 3 jours'],
  ],
  [
    'anna@example.fr',
    4,
    'REPORT',
    'Compte-rendu de consultation',
    ['Examen cutané sans particularité.', 'Contrôle dans un an.'],
  ],
  [
    'anna@example.fr',
    undefined,
    'BIOLOGICAL_ANALYSIS',
    'Résultats d’analyse',
    ['Hémoglobine : 13,4 g/dL', 'Cholestérol total : 1,82 g/L'],
  ],
  ['anna@example.fr', undefined, 'MEDICAL_IMAGING', '', []],
  ['paul@example.fr', 9, 'SICK_LEAVE', 'Arrêt de travail', ['Arrêt de travail de 3 jours.']],
];

/** The last ones, so that the first ones of a search are free to book. */
function findPractice({ practices }: Directory, speciality: string, city: string): Practice {
  const wanted = practices.filter(
    ({ practitioner, center, isOnlineAppointment }) =>
      isOnlineAppointment &&
      center.kind !== 'vaccination' &&
      practitioner.speciality.shortName === speciality,
  );
  return (wanted.findLast(({ center }) => center.city.name === city) ?? wanted.at(-1)) as Practice;
}

/** What the demonstration accounts have behind and before them. */
export function demoHistory(directory: Directory, accounts: Account[], nextId: () => string) {
  const ownerOf = (username: string) =>
    accounts.find(({ record }) => record.username === username)?.record as AnyRecord;
  const today = parisDay(Date.now());

  const appointments = VISITS.map(
    ([username, profile, speciality, city, kind, when, outcome]): Appointment => {
      const owner = ownerOf(username);
      const practice = findPractice(directory, speciality, city);
      const start =
        typeof when === 'number' ? Date.now() + when * 60_000 : atParis(addDays(today, when[0]), when[1]);
      const reason = practice.reasons[1];
      const isDone = outcome === 'COMPLETED';
      const isVideo = kind !== 'PHYSICAL';
      return {
        owner: owner.id,
        practice,
        slotId: '',
        record: {
          id: nextId(),
          type: kind,
          isTeleconsultation: isVideo,
          startDate: new Date(start).toISOString(),
          endDate: new Date(start + practice.practitioner.speciality.duration * 60_000).toISOString(),
          appointmentStatus: outcome === 'BY_PRACTITIONER' ? 'CANCELLED' : isDone ? 'COMPLETED' : 'NONE',
          cancelReason: outcome === 'BY_PRACTITIONER' ? outcome : null,
          status: 'ACTIVE',
          profileId: owner.userPatientInformation.userPatientProfiles[profile].id,
          practitionerId: practice.practitioner.id,
          centerId: practice.center.id,
          consultationReasonId: reason?.id,
          tlcConsultationReasonLabel:
            kind === 'DIRECT_TELECONSULTATION' ? 'Fièvre depuis deux jours' : undefined,
          videoSessionInformation: isVideo && isDone ? { currentStatus: 'FINISHED' } : null,
          paymentInformation:
            isVideo && isDone
              ? { payStatus: 'PAYED', paymentAmount: 30, maxTeleconsultationPrice: 30 }
              : null,
        },
      };
    },
  );

  const documents = PAPERS.map(([username, visit, category, title, lines], index): Document => {
    const appointment = visit === undefined ? undefined : appointments[visit];
    const paper = createPaper(nextId(), ownerOf(username), category, title, lines, appointment);
    paper.record.isSeen = index > 0;
    paper.record.creationDate =
      appointment?.record.endDate ?? new Date(Date.now() - (40 + index) * DAY).toISOString();
    return paper;
  });
  return { appointments, documents };
}

/** A letter of the practice that the visit was at, or the patient's own paper; without a title, a picture. */
export function createPaper(
  id: string,
  owner: AnyRecord,
  category: string,
  title: string,
  lines: string[],
  visit?: Pick<Appointment, 'record' | 'practice'>,
): Document {
  const profiles: AnyRecord[] = owner.userPatientInformation.userPatientProfiles;
  const patient =
    profiles.find((profile) => profile.id === visit?.record.profileId) ?? (profiles[0] as AnyRecord);
  const doctor =
    visit && `Dr ${visit.practice.practitioner.firstName} ${visit.practice.practitioner.lastName}`;
  const text = [`Patient : ${patient.firstName} ${patient.lastName}`, '', ...lines, '', doctor ?? ''];
  return {
    owner: owner.id,
    appointmentId: visit?.record.id,
    practitionerId: visit?.record.practitionerId,
    centerId: visit?.record.centerId,
    file: title ? pdf(title, text) : picture('xray'),
    record: {
      id,
      type: title ? 'application/pdf' : 'image/png',
      name: title ? `${title}.pdf` : 'Radiographie de la main.png',
      category,
      isSeen: false,
      isSharedWithPatient: Boolean(visit),
      profileId: patient.id,
      appointmentId: visit?.record.id,
      creationDate: new Date().toISOString(),
      sharedInformation: {
        sourceUserType: { name: visit ? 'PRO' : 'PATIENT' },
        practitionerDestinationSet: [],
      },
    },
  };
}
