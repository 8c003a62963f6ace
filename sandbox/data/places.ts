import { hashOf, plain } from './seeded';

export interface City {
  name: string;
  shortName: string;
  /** INSEE code. */
  code: string;
  departmentCode: string;
  postCodes: string[];
  latitude: number;
  longitude: number;
}

const districts = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => String(first + index));

/** The ten cities with practitioners come first; the others only answer address searches. */
const TABLE: [name: string, code: string, postCodes: string[], latitude: number, longitude: number][] = [
  ['Paris', '75056', districts(75001, 20), 48.8566, 2.3522],
  ['Marseille', '13055', districts(13001, 16), 43.2965, 5.3698],
  ['Lyon', '69123', districts(69001, 9), 45.764, 4.8357],
  ['Toulouse', '31555', ['31000', '31100', '31200', '31300', '31400', '31500'], 43.6047, 1.4442],
  ['Nice', '06088', ['06000', '06100', '06200', '06300'], 43.7102, 7.262],
  ['Nantes', '44109', ['44000', '44100', '44200', '44300'], 47.2184, -1.5536],
  ['Montpellier', '34172', ['34000', '34070', '34080', '34090'], 43.6108, 3.8767],
  ['Strasbourg', '67482', ['67000', '67100', '67200'], 48.5734, 7.7521],
  ['Bordeaux', '33063', ['33000', '33100', '33200', '33300', '33800'], 44.8378, -0.5792],
  ['Lille', '59350', ['59000', '59160', '59260', '59777', '59800'], 50.6292, 3.0573],
  ['Rennes', '35238', ['35000', '35200', '35700'], 48.1173, -1.6778],
  ['Reims', '51454', ['51100'], 49.2583, 4.0317],
  ['Saint-Étienne', '42218', ['42000', '42100', '42230'], 45.4397, 4.3872],
  ['Le Havre', '76351', ['76600', '76610', '76620'], 49.4944, 0.1079],
  ['Grenoble', '38185', ['38000', '38100'], 45.1885, 5.7245],
  ['Dijon', '21231', ['21000'], 47.322, 5.0415],
  ['Angers', '49007', ['49000', '49100'], 47.4784, -0.5632],
  ['Brest', '29019', ['29200'], 48.3904, -4.4861],
  ['Clermont-Ferrand', '63113', ['63000', '63100'], 45.7772, 3.087],
  ['Tours', '37261', ['37000', '37100', '37200'], 47.3941, 0.6848],
  ['Limoges', '87085', ['87000', '87100', '87280'], 45.8336, 1.2611],
  ['Metz', '57463', ['57000', '57050', '57070'], 49.1193, 6.1757],
  ['Perpignan', '66136', ['66000', '66100'], 42.6887, 2.8948],
  ['Orléans', '45234', ['45000', '45100'], 47.9029, 1.9093],
  ['Rouen', '76540', ['76000', '76100'], 49.4431, 1.0993],
  ['Caen', '14118', ['14000'], 49.1829, -0.3707],
  ['Ajaccio', '2A004', ['20000', '20090', '20167'], 41.9192, 8.7386],
];

export const cities: City[] = TABLE.map(([name, code, postCodes, latitude, longitude]) => ({
  name,
  shortName: plain(name).toUpperCase().replace(/ /g, '-'),
  code,
  departmentCode: code.slice(0, 2),
  postCodes,
  latitude,
  longitude,
}));

export const citiesWithPractitioners = cities.slice(0, 10);

/** Every town has them. */
const STREETS = [
  'Rue de la République',
  'Rue Victor Hugo',
  'Avenue Jean Jaurès',
  'Rue Pasteur',
  'Boulevard Gambetta',
  'Rue du Général de Gaulle',
  'Place de la Liberté',
  'Rue des Lilas',
  'Avenue du Maréchal Foch',
  'Rue Jules Ferry',
  'Rue de l’Église',
  'Rue Anatole France',
  'Boulevard Voltaire',
  'Rue Marie Curie',
  'Rue du Moulin',
  'Allée des Tilleuls',
];

export interface Street {
  id: string;
  name: string;
  city: City;
  postCode: string;
  latitude: number;
  longitude: number;
}

export const streets: Street[] = cities.flatMap((city) =>
  STREETS.map((name, index) => ({
    id: `${city.code}_${index + 1000}`,
    name,
    city,
    postCode: city.postCodes[index % city.postCodes.length] as string,
    latitude: city.latitude + (hashOf(`${city.code}${name}lat`) - 0.5) * 0.05,
    longitude: city.longitude + (hashOf(`${city.code}${name}lon`) - 0.5) * 0.07,
  })),
);

/** In kilometres; on the scale of a country, a flat map would do as well. */
export function distance(
  a: { latitude: number; longitude: number },
  b: { latitude: number; longitude: number },
): number {
  const north = (a.latitude - b.latitude) * 111.2;
  const east = (a.longitude - b.longitude) * 111.2 * Math.cos((a.latitude * Math.PI) / 180);
  return Math.hypot(north, east);
}
