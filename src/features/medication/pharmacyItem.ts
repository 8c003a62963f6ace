/** The search's own shortcut to pharmacies, as the search takes it. */
export const pharmacyItem = {
  name: 'Pharmacie',
  iconType: 'FontAwesome',
  code: 'VAC01',
  shortName: 'pharmacie',
  keywords: [],
  target: 'CENTER',
  objectType: 'speciality',
};
