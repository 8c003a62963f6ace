import { DAY } from './parisTime';
import { citiesWithPractitioners, streets, type City } from './places';
import { hashOf, seeded, slug, type Seeded } from './seeded';
import { expertises, placeKinds, specialities, type Speciality } from './specialities';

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
  minimumAge?: number;
  maximumAge?: number;
  injectionType?: 'FIRST' | 'SECOND';
  instructions: string[];
}

export interface Address {
  number: string;
  streetType: string;
  street: string;
  zipCode: string;
  city: string;
  fullAddress: string;
  location: { type: 'Point'; coordinates: [number, number]; x: number; y: number };
}

export interface Center {
  id: string;
  url: string;
  name: string;
  kind: 'health' | 'pharmacy' | 'vaccination' | 'practice';
  city: City;
  address: Address;
  phoneNumber: string;
  floor: string;
}

export interface Practitioner {
  id: string;
  cpsId: string;
  url: string;
  firstName: string;
  lastName: string;
  isWoman: boolean;
  speciality: Speciality;
  sector: string;
  languages: string[];
  thirdParty: boolean;
  graduation: number;
  description: string;
}

/** One practitioner at one place: what a card of the directory shows and what is booked. */
export interface Practice {
  id: string;
  practitioner: Practitioner;
  center: Center;
  /** The place shown first. */
  isDefault: boolean;
  isOnlineAppointment: boolean;
  isTeleconsultation: boolean;
  /** Takes teleconsultations without appointment at the moment. */
  isAvailableNow: boolean;
  acceptsNewPatients: boolean;
  reasons: Reason[];
}

const WOMEN =
  'Camille Marie Léa Chloé Inès Sarah Julie Claire Sophie Nathalie Fatima Hélène Manon Aurélie Anne-Laure Élodie'.split(
    ' ',
  );
const MEN =
  'Thomas Nicolas Antoine Karim Julien Hugo Pierre Laurent Olivier Mehdi Jean-Paul François Maxime Rémi Bruno Yann'.split(
    ' ',
  );
const NAMES =
  'Martin Bernard Dubois Thomas Robert Richard Petit Durand Leroy Moreau Simon Laurent Lefebvre Michel Garcia David Bertrand Roux Vincent Fournier Morel Girard André Mercier Dupont Lambert Bonnet François Martinez Legrand Garnier Faure Rousseau Blanc Guérin Muller Henry Roussel Nicolas Perrin Morin Mathieu Clément Gauthier Dumont Lopez Fontaine Chevalier Robin Masson Benali Nguyen Diallo Haddad Le-Goff'.split(
    ' ',
  );
const COLORS = ['#4CA1A3', '#E07A5F', '#3D5A80', '#81B29A', '#B56576', '#6D597A'];

const generalPractice = specialities[0] as Speciality;
const nursing = specialities.find(({ name }) => name === 'Infirmier') as Speciality;

/** These need the patient in the room. */
const canSeeByVideo = ({ code }: Speciality) => !['60', '70', '80', 'SM45'].includes(code);

function reasonsOf(speciality: Speciality): Reason[] {
  const shared = {
    patientLimitation: 'PUBLIC',
    isVisibleOnline: true,
    isVisibleForProOnly: false,
    duration: speciality.duration,
    instructions: [],
  } as const;
  const video = canSeeByVideo(speciality) ? ['Téléconsultation de suivi'] : [];
  const general = ['Première consultation', 'Consultation de suivi', ...video];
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
        ? [
            '<p>Merci d’apporter votre <b>carte Vitale</b>, vos ordonnances en cours et vos derniers résultats d’examens.</p>',
          ]
        : [],
    ...(/nourrisson|enfant/.test(name) ? { maximumAge: 16 } : {}),
    ...(name === 'Épreuve d’effort' ? { minimumAge: 18 } : {}),
  }));
}

const vaccinationReasons: Reason[] = (['FIRST', 'SECOND'] as const).map((injectionType, position) => ({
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
  minimumAge: 12,
  injectionType,
  instructions: ['<p>Présentez-vous <b>10 minutes avant</b> l’heure de votre rendez-vous.</p>'],
}));

const reasonsBySpeciality = new Map(specialities.map((speciality) => [speciality.id, reasonsOf(speciality)]));

export interface Directory {
  centers: Center[];
  practitioners: Practitioner[];
  practices: Practice[];
  reasons: Reason[];
}

/** The three largest cities have every speciality, the others some. */
const practitionersIn = (cityIndex: number) => [42, 27, 27][cityIndex] ?? 15;

export function createDirectory(): Directory {
  const random = seeded(1789);
  const centers: Center[] = [];
  const practitioners: Practitioner[] = [];
  const practices: Practice[] = [];
  const specialists = specialities.slice(1);
  let nextSpeciality = -1;

  const openCenter = (kind: Center['kind'], name: string, city: City): Center => {
    const id = String(5001 + centers.length);
    const center: Center = {
      id,
      kind,
      name,
      city,
      url: `${slug(city.name)}/${slug(name)}_${id}`,
      address: addressIn(city, random),
      phoneNumber: phoneNumber(random),
      floor: random.pick(['RDC', '1er étage', '2e étage', '3e étage']),
    };
    centers.push(center);
    return center;
  };

  const practise = (practitioner: Practitioner, center: Center, isDefault: boolean) => {
    const { speciality } = practitioner;
    const isVaccination = center.kind === 'vaccination';
    const id = String(7001 + practices.length);
    const isTeleconsultation =
      !isVaccination && canSeeByVideo(speciality) && (speciality === generalPractice || random.chance(0.5));
    practices.push({
      id,
      practitioner,
      center,
      isDefault,
      isTeleconsultation,
      isOnlineAppointment: random.chance(0.92),
      isAvailableNow: isTeleconsultation && practices.length % 4 === 0,
      acceptsNewPatients: random.chance(0.75),
      reasons: isVaccination
        ? vaccinationReasons
        : (reasonsBySpeciality.get(speciality.id) ?? []).filter(
            (reason) => isTeleconsultation || reason.consultationType !== 'TELECONSULTATION',
          ),
    });
  };

  citiesWithPractitioners.forEach((city, cityIndex) => {
    const health = ['Centre de santé République', 'Maison médicale des Lilas', 'Pôle santé Pasteur'].map(
      (name) => openCenter('health', `${name} - ${city.name}`, city),
    );
    openCenter('pharmacy', `Pharmacie de la Gare - ${city.name}`, city);
    openCenter('pharmacy', `Grande Pharmacie Gambetta - ${city.name}`, city);
    const vaccination = openCenter('vaccination', `Centre de vaccination - ${city.name}`, city);

    for (let index = 0; index < practitionersIn(cityIndex); index += 1) {
      const isGeneral = index < 3 || index % 6 === 0;
      if (!isGeneral) nextSpeciality += 1;
      const speciality = isGeneral
        ? generalPractice
        : (specialists[nextSpeciality % specialists.length] as Speciality);
      const practitioner = createPractitioner(practitioners.length, speciality, city, random);
      practitioners.push(practitioner);
      const practice = `Cabinet du ${speciality.isParamedical ? '' : 'Dr '}${practitioner.lastName}`;
      const own = index % 5 < 2 ? openCenter('practice', practice, city) : undefined;
      practise(practitioner, own ?? (health[index % 3] as Center), true);
      if (index % 7 === 0) practise(practitioner, health[(index + 1) % 3] as Center, false);
      if (index === 2 || speciality === nursing) practise(practitioner, vaccination, false);
    }
  });
  const reasons = [...[...reasonsBySpeciality.values()].flat(), ...vaccinationReasons];
  return { centers, practitioners, practices, reasons };
}

function createPractitioner(index: number, speciality: Speciality, city: City, random: Seeded): Practitioner {
  const isWoman = random.chance(0.5);
  const firstName = random.pick(isWoman ? WOMEN : MEN);
  const lastName = random.pick(NAMES).replace('-', ' ');
  const id = String(2001 + index);
  const role = speciality.name.toLowerCase();
  return {
    id,
    cpsId: `1000${random.between(1_000_000, 9_999_999)}`,
    url: `${speciality.shortName}/${slug(city.name)}/${slug(`${firstName} ${lastName}`)}_${id}`,
    firstName,
    lastName,
    isWoman,
    speciality,
    sector:
      speciality.code === '94'
        ? 'NOT_AFFILIATED'
        : random.pick(['SECTOR1', 'SECTOR1', 'SECTOR1', 'SECTOR2', 'SECTOR2_OPTAM']),
    languages: [
      'fr',
      ...(random.chance(0.6) ? ['en'] : []),
      ...(random.chance(0.4) ? [random.pick(['es', 'ar', 'de', 'it', 'pt'])] : []),
    ],
    thirdParty: random.chance(0.6),
    graduation: random.between(1985, 2018),
    description: `${isWoman ? 'Diplômée' : 'Diplômé'} de la faculté de ${city.name}, ${firstName} ${lastName} (${role}) vous reçoit sur rendez-vous et prend le temps de répondre à vos questions.`,
  };
}

function addressIn(city: City, random: Seeded): Address {
  const { name, postCode, latitude, longitude } = random.pick(
    streets.filter((street) => street.city === city),
  );
  const [streetType = '', ...rest] = name.split(' ');
  const number = String(random.between(1, 120));
  return {
    number,
    streetType,
    street: rest.join(' '),
    zipCode: postCode,
    city: city.name,
    fullAddress: `${number} ${name}, ${postCode} ${city.name}`,
    location: { type: 'Point', coordinates: [longitude, latitude], x: longitude, y: latitude },
  };
}

/** Numbers that the authority keeps free for fiction. */
const phoneNumber = (random: Seeded) => `01 99 00 ${random.between(10, 99)} ${random.between(10, 99)}`;

/** The window in which those who are available now take teleconsultations. */
export function immediateWindow(now: number) {
  const hour = DAY / 24;
  const start = Math.floor(now / hour) * hour - hour;
  return { start, end: start + 4 * hour };
}

export const centerSpeciality = (center: Center) =>
  placeKinds[center.kind === 'practice' ? 'health' : center.kind];

export const expertisesOf = ({ speciality, id }: Practitioner) =>
  expertises.filter(({ name }) => speciality.expertises.includes(name) && hashOf(id + name) < 0.7);
