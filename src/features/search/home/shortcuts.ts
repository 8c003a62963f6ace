import type { IconType } from '@/components/atoms/Icon';

/** A speciality in the form of a suggestion. */
export interface Shortcut {
  name: string;
  iconType: IconType;
  /** Of the platform. */
  code: string;
  shortName: string;
  keywords: string[];
  /** Who offers it. */
  target: 'PRACTITIONER' | 'CENTER';
  objectType: 'speciality';
}

type Speciality = Pick<Shortcut, 'iconType' | 'code' | 'target'>;
const practised = (code: string, iconType: IconType = 'MaterialCommunityIcons'): Speciality => ({
  iconType,
  code,
  target: 'PRACTITIONER',
});

const specialities = {
  'medecin-generaliste': practised('SM54', 'FontAwesome'),
  pharmacie: { iconType: 'FontAwesome', code: 'VAC01', target: 'CENTER' },
  'centre-de-vaccination': { iconType: 'MaterialCommunityIcons', code: 'VAC01', target: 'CENTER' },
  'chirurgien-dentiste': practised('40'),
  pediatre: practised('SM40'),
  cardiologue: practised('SM04'),
  'masseur-kinesitherapeute': practised('70'),
  'gynecologue-medical-et-obstetrique': practised('SM20'),
  ophtalmologue: practised('SM38', 'FontAwesome'),
  pneumologue: practised('SM41'),
  'dermatologue-et-venerologue': practised('SM15', 'FontAwesome'),
  rhumatologue: practised('SM48'),
} satisfies Record<string, Speciality>;

const shortcut = (shortName: keyof typeof specialities, name: string): Shortcut => ({
  name,
  shortName,
  keywords: [],
  objectType: 'speciality',
  ...specialities[shortName],
});

export const mainSpecialities: Shortcut[] = [
  shortcut('medecin-generaliste', 'Médecin généraliste'),
  shortcut('pharmacie', 'Pharmacie'),
  shortcut('chirurgien-dentiste', 'Chirurgien dentiste'),
  shortcut('pediatre', 'Pédiatre'),
  shortcut('cardiologue', 'Cardiologue'),
  shortcut('masseur-kinesitherapeute', 'Masseur-kinésithérapeute'),
  shortcut('gynecologue-medical-et-obstetrique', 'Gynécologue médical et obstétrique'),
  shortcut('ophtalmologue', 'Ophtalmologue'),
  shortcut('pneumologue', 'Pneumologue'),
  shortcut('dermatologue-et-venerologue', 'Dermatologue et vénérologue'),
  shortcut('rhumatologue', 'Rhumatologue'),
];

/** The tiles, whose names break where the tile is too narrow for them. */
export const sectionListMainSpecialities = [
  {
    title: 'Les plus recherchés',
    data: [
      shortcut('medecin-generaliste', 'Médecin \ngénéraliste'),
      shortcut('dermatologue-et-venerologue', 'Dermatologue et \nvénérologue'),
      shortcut('masseur-kinesitherapeute', 'Masseur-\nkinésithérapeute'),
      shortcut('chirurgien-dentiste', 'Chirurgien \ndentiste'),
      shortcut('cardiologue', 'Cardiologue'),
      shortcut('pediatre', 'Pédiatre'),
    ],
  },
  {
    title: 'Toutes les recherches',
    data: [
      shortcut('centre-de-vaccination', 'Centre \nde vaccination'),
      shortcut('pharmacie', 'Pharmacie'),
      shortcut('rhumatologue', 'Rhumatologue'),
      shortcut('ophtalmologue', 'Ophtalmologue'),
      shortcut('gynecologue-medical-et-obstetrique', 'Gynécologue'),
      shortcut('pneumologue', 'Pneumologue'),
    ],
  },
];
