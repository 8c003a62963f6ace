/** What a pressable icon is called when its screen gives it no label of its own. The first match wins. */
const labels: [RegExp, string][] = [
  [/^(close|times|clear|cross)|(close|times)-circle/, 'Fermer'],
  [/^(arrow|chevron|angle)-?(back|left)|^left$/, 'Retour'],
  [/search|magnify/, 'Rechercher'],
  [/trash|delete/, 'Supprimer'],
  [/pencil|edit|create/, 'Modifier'],
  [/phone|^call/, 'Appeler'],
  [/heart|star/, 'Favori'],
  [/info|question|help/, 'En savoir plus'],
  [/plus|^add/, 'Ajouter'],
  [/minus|remove/, 'Retirer'],
  [/share/, 'Partager'],
  [/download/, 'Télécharger'],
  [/filter|sliders|options/, 'Filtrer'],
  [/calendar/, 'Calendrier'],
  [/eye/, 'Afficher ou masquer'],
  [/refresh|reload|sync/, 'Actualiser'],
  [/map|marker|location|locate|navigate/, 'Localisation'],
  [/camera/, 'Appareil photo'],
  [/check|done/, 'Valider'],
  [/down/, 'Ouvrir'],
  [/up$/, 'Réduire'],
  [/right|forward|next/, 'Continuer'],
];

export const iconLabel = (name = ''): string =>
  labels.find(([pattern]) => pattern.test(name))?.[1] ?? 'Ouvrir';
