import { randomColorsArray } from '@/theme/colors';

// Texts that are longer than one hopes: they show whether a component gives way.
export const LONG_TEXT =
  'Votre téléconsultation avec le Docteur Anne-Sophie de La Rochefoucauld-Montmorency commence dans quelques instants.';
export const LONG_LABEL = 'Confirmer mon rendez-vous de téléconsultation';

export const patients = ['Anne Sophie', 'Jean-Paul', 'élodie', 'Zoé'].map((firstName, index) => ({
  firstName,
  getColor: () => randomColorsArray[index * 2] ?? '',
}));
