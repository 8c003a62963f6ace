import { specialities, type Speciality } from './specialities';

export interface Reason {
  id: string;
  name: string;
  groupName: string;
  position: number;
  consultationType: 'PHYSICAL' | 'TELECONSULTATION' | 'PHYSICAL_OR_TELECONSULTATION';
  patientLimitation: 'PUBLIC' | 'CENTER';
  isVisibleOnline: boolean;
  isVisibleForProOnly: boolean;
  color: string;
  duration: number;
  allowAvailabilitiesXHoursBefore: number;
  /** 0: no limit. */
  minimumAge: number;
  maximumAge: number;
  injectionType?: 'FIRST' | 'SECOND';
  instructions: string[];
}

const COLORS = ['#4CA1A3', '#E07A5F', '#3D5A80', '#81B29A', '#B56576', '#6D597A'];

const FIRST_VISIT = 'Première consultation';

/** These need the patient in the room. */
export const canSeeByVideo = ({ code }: Speciality) => !['60', '70', '80', 'SM45'].includes(code);

function reasonsOf(speciality: Speciality): Reason[] {
  const shared = {
    patientLimitation: 'PUBLIC',
    isVisibleOnline: true,
    isVisibleForProOnly: false,
    duration: speciality.duration,
    allowAvailabilitiesXHoursBefore: 0,
    minimumAge: 0,
    maximumAge: 0,
    instructions: [],
  } as const;
  const video = canSeeByVideo(speciality) ? ['Téléconsultation de suivi'] : [];
  const general = [FIRST_VISIT, 'Consultation de suivi', ...video];
  return [...general, ...speciality.reasons].map((name, position) => ({
    ...shared,
    id: `${speciality.id}${position + 10}`,
    name,
    groupName: position < general.length ? 'Consultations' : 'Examens et soins',
    position,
    color: COLORS[position % COLORS.length] as string,
    consultationType:
      name === 'Téléconsultation de suivi'
        ? 'TELECONSULTATION'
        : name === 'Consultation de suivi' && video.length > 0
          ? 'PHYSICAL_OR_TELECONSULTATION'
          : 'PHYSICAL',
    patientLimitation:
      name === 'Téléconsultation de suivi' && speciality.code !== 'SM54' ? 'CENTER' : 'PUBLIC',
    instructions:
      position === 0
        ? ['<p>Merci d’apporter vos <b>ordonnances en cours</b> et vos derniers résultats d’examens.</p>']
        : [],
    ...(speciality.code === 'SM40' ? { maximumAge: 16 } : {}),
    ...(name === 'Épreuve d’effort' ? { minimumAge: 18 } : {}),
  }));
}

export const vaccinationReasons: Reason[] = (['FIRST', 'SECOND'] as const).map((injectionType, position) => ({
  id: `2031${position}`,
  name: position === 0 ? 'Vaccination : 1re injection' : 'Vaccination : 2e injection',
  groupName: 'Vaccination',
  position,
  consultationType: 'PHYSICAL',
  patientLimitation: 'PUBLIC',
  isVisibleOnline: true,
  isVisibleForProOnly: false,
  color: COLORS[position] as string,
  duration: 10,
  allowAvailabilitiesXHoursBefore: 0,
  minimumAge: 12,
  maximumAge: 0,
  injectionType,
  instructions: ['<p>Présentez-vous <b>10 minutes avant</b> l’heure de votre rendez-vous.</p>'],
}));

export const reasonsBySpeciality = new Map(
  specialities.map((speciality) => [speciality.id, reasonsOf(speciality)]),
);

/** Nothing by video where nobody is seen that way, and nothing for new patients where none are taken. */
export const reasonsAt = (
  { id }: Speciality,
  { isTeleconsultation, acceptsNewPatients }: { isTeleconsultation: boolean; acceptsNewPatients: boolean },
): Reason[] =>
  (reasonsBySpeciality.get(id) ?? [])
    .filter(
      ({ name, consultationType }) =>
        (isTeleconsultation || consultationType !== 'TELECONSULTATION') &&
        (acceptsNewPatients || name !== FIRST_VISIT),
    )
    .map((reason) => ({
      ...reason,
      consultationType: isTeleconsultation ? reason.consultationType : 'PHYSICAL',
      patientLimitation: acceptsNewPatients ? reason.patientLimitation : 'CENTER',
    }));
