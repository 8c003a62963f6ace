import type { AnyRecord } from '../../core/types';
import { plain } from './seeded';

/**
 * substances | dosage | form | route | class | indication | refund in percent | price in cents | "libre" when sold without prescription
 * A hospital's drug has no price.
 */
const TABLE = `
Paracétamol | 1000 mg | comprimé | orale | Antalgique | Douleur et fièvre | 65 | 216 | libre
Paracétamol | 500 mg | gélule | orale | Antalgique | Douleur et fièvre | 65 | 104 | libre
Ibuprofène | 400 mg | comprimé pelliculé | orale | Anti-inflammatoire | Douleur, fièvre, règles douloureuses | 65 | 231 | libre
Ibuprofène | 5 % | gel | cutanée | Anti-inflammatoire | Entorse et contusion | 15 | 295 | libre
Amoxicilline | 500 mg | gélule | orale | Antibiotique | Infection bactérienne | 65 | 312 |
Amoxicilline | 1 g | comprimé dispersible | orale | Antibiotique | Infection bactérienne | 65 | 388 |
Azithromycine | 250 mg | comprimé | orale | Antibiotique | Bronchite aiguë | 65 | 541 |
Salbutamol | 100 µg | suspension pour inhalation | inhalée | Bronchodilatateur | Crise d’asthme | 65 | 408 |
Budésonide | 200 µg | poudre pour inhalation | inhalée | Corticoïde | Traitement de fond de l’asthme | 65 | 1456 |
Oméprazole | 20 mg | gélule gastro-résistante | orale | Inhibiteur de la pompe à protons | Reflux gastro-œsophagien | 65 | 372 |
Metformine | 850 mg | comprimé | orale | Antidiabétique | Diabète de type 2 | 65 | 267 |
Insuline | 100 UI/mL | solution injectable | SC | Antidiabétique | Diabète | 65 | 3612 |
Lévothyroxine | 75 µg | comprimé | orale | Hormone thyroïdienne | Hypothyroïdie | 65 | 248 |
Amlodipine | 5 mg | gélule | orale | Antihypertenseur | Hypertension artérielle | 65 | 459 |
Ramipril | 5 mg | comprimé | orale | Antihypertenseur | Hypertension artérielle | 65 | 534 |
Atorvastatine | 20 mg | comprimé | orale | Hypolipémiant | Excès de cholestérol | 65 | 612 |
Cétirizine | 10 mg | comprimé | orale | Antihistaminique | Rhinite allergique, urticaire | 30 | 268 | libre
Desloratadine | 5 mg | comprimé | orale | Antihistaminique | Rhinite allergique | 30 | 402 |
Hydrocortisone | 1 % | crème | cutanée | Corticoïde | Eczéma | 30 | 244 |
Glycérine | 2 g | suppositoire | rectale | Laxatif | Constipation | 0 | 355 | libre
Énoxaparine | 4000 UI | solution injectable | SC | Anticoagulant | Prévention de la phlébite | 65 | 2894 |
Ceftriaxone | 1 g | poudre pour solution injectable | IM, IV | Antibiotique | Infection sévère | | |
Diclofénac | 50 mg | comprimé | orale | Anti-inflammatoire | Arthrose, lombalgie | 65 | 277 |
Vitamine D | 100 000 UI | solution buvable | orale | Vitamine | Carence en vitamine D | 65 | 121 |
Amoxicilline + Acide clavulanique | 1 g/125 mg | poudre pour suspension buvable en sachet-dose | orale | Antibiotique | Otite moyenne aiguë, sinusite aiguë, cystite, pneumonie, morsure d’animal | 65 | 612 |
Sérum physiologique | | solution pour lavage en récipient unidose | oculaire, nasale | Solution de lavage | Lavage des yeux et du nez | 0 | | libre`;

interface Family {
  /** Adults first, then whoever takes it otherwise. */
  doses?: string[];
  contraindications?: string[];
  sideEffects: string;
  caution: string;
}

const families: Record<string, Family | undefined> = {
  Antalgique: {
    doses: [
      'Adulte | à partir de 50 kg | 1 unité par prise, à renouveler au besoin après 6 heures.',
      'Enfant | selon le poids | Demandez à votre pharmacien la forme adaptée au poids de l’enfant.',
    ],
    contraindications: ['Insuffisance hépatocellulaire'],
    sideEffects: `<p>Comme tous les médicaments, celui-ci peut provoquer des effets indésirables, mais ils ne surviennent pas chez tout le monde.</p>
<ul><li><b>Rarement&nbsp;:</b> éruption ou rougeur de la peau, réaction allergique.</li><li><b>Très rarement&nbsp;:</b> modification du bilan sanguin ou du bilan du foie.</li></ul>
<p>En cas de réaction allergique, arrêtez le traitement et <b>consultez immédiatement un médecin</b>.</p>`,
    caution: `<p>D’autres médicaments contiennent la même substance&nbsp;: <b>ne les associez pas</b>, afin de ne pas dépasser la dose quotidienne.</p>
<p>Si la douleur persiste plus de 5&nbsp;jours, ou la fièvre plus de 3&nbsp;jours, ne continuez pas le traitement sans l’avis de votre médecin.</p>`,
  },
  'Anti-inflammatoire': {
    contraindications: ['Grossesse à partir du 6e mois', 'Ulcère de l’estomac', 'Insuffisance rénale sévère'],
    sideEffects: `<ul><li>Troubles digestifs&nbsp;: nausées, brûlures d’estomac, diarrhée.</li><li>Maux de tête, vertiges.</li><li>Réactions de la peau, en particulier au soleil.</li></ul>`,
    caution: `<p>Les infections peuvent s’aggraver sous ce traitement. Prenez l’avis d’un médecin en cas de <i>fièvre</i>, de <i>varicelle</i> ou d’angine.</p>`,
  },
  Antibiotique: {
    doses: [
      'Adulte | fonction rénale normale | La dose de votre ordonnance, à intervalles réguliers.',
      'Insuffisant rénal | selon la clairance | Votre médecin adapte la dose.',
      'Enfant | selon le poids | La dose de l’ordonnance, avec la pipette du flacon.',
    ],
    sideEffects: '<p>Diarrhée, nausées, candidose. Signalez toute éruption cutanée à votre médecin.</p>',
    caution: `<p>Respectez la dose, les heures de prise et la <b>durée complète</b> du traitement, même si vous vous sentez mieux.</p>
<p>Ne réutilisez pas ce qui reste, et ne le donnez à personne&nbsp;: rapportez-le à la pharmacie.</p>`,
  },
};

const anyFamily: Family = {
  sideEffects: '<p>Rarement&nbsp;: <b>éruption cutanée</b>, troubles digestifs.</p>',
  caution: '<p>Demandez conseil à votre médecin ou à votre pharmacien avant toute prise.</p>',
};

const excipients: Record<string, string[] | undefined> = {
  comprimé: ['lactose monohydraté', 'amidon de maïs', 'povidone', 'stéarate de magnésium'],
  gélule: ['amidon de maïs', 'talc', 'gélatine', 'dioxyde de titane (E171)'],
  poudre: ['mannitol'],
  gel: ['alcool isopropylique', 'carbomère', 'eau purifiée'],
  crème: ['alcool cétostéarylique', 'paraffine liquide', 'vaseline', 'parahydroxybenzoate de méthyle (E218)'],
  solution: ['eau purifiée'],
};

const named = (libelle: string, more: AnyRecord = {}) => ({ libelle, ...more });
const allNamed = (names: string[] = [], more?: AnyRecord) => names.map((name) => named(name, more));
const chapter = (texteHTML: string) => ({ texteHTML });

/** The sheets are written for this demonstration and advise nobody. */
export const drugs: AnyRecord[] = TABLE.trim()
  .split('\n')
  .map((line, index) => {
    const cells = line.split('|').map((cell) => cell.trim());
    const [
      substance = '',
      dosage = '',
      form = '',
      route = '',
      family = '',
      indication = '',
      refund,
      price,
      sale,
    ] = cells;
    const number = String(index + 1).padStart(2, '0');
    const name = [substance.toUpperCase(), dosage, form].filter(Boolean).join(' ');
    const laboratory = { nom: 'Laboratoire Exemple' };
    const { doses = [], contraindications = [], sideEffects, caution } = families[family] ?? anyFamily;
    const hasPrice = Boolean(price);
    return {
      idProduit: `70${number}`,
      libelle: `${name}, boîte de 1`,
      libelleCourt: name,
      libelleAbrege: substance.toUpperCase(),
      dosage,
      forme: form,
      lstPosologies: doses.map((line, place) => {
        const [libelleTerrain, libelleVariante, libellePosologie] = line.split(' | ');
        return { noPosologie: place + 1, libelleTerrain, libelleVariante, libellePosologie };
      }),
      lstClassesTherapeutiques: [named(family)],
      lstPrincipesActifs: allNamed(substance.split(' + '), { commentaire: null }),
      lstExcipients: allNamed(excipients[form.split(' ')[0] ?? ''], { commentaire: null }),
      lstIndications: allNamed(indication.split(', ')),
      lstContresIndications: allNamed([
        `Hypersensibilité : ${substance.toLowerCase()}`,
        ...contraindications,
      ]),
      lstVoies: allNamed(route.split(', ')),
      liste: sale === 'libre' ? '' : 'Liste I',
      lstPrecautionsEmplois: [named('Grossesse et allaitement')],
      lstEffetsIndesirables: [named('Réaction cutanée')],
      laboratoireTitulaire: laboratory,
      laboratoireExploitant: laboratory,
      marque: { libelleMarque: substance },
      gamme: { libelleGamme: family },
      monographieHTML: { monographie: `<p>${name}</p>` },
      codeIdentifiantSpecialite: `600000${number}`,
      cip7: `30000${number}`,
      cip13: `34009300000${number}`,
      ucd7: `90000${number}`,
      ucd13: `34008900000${number}`,
      medicamentT2A: false,
      prixVente: hasPrice ? Number(price) : null,
      baseRemboursementSS: hasPrice && refund !== '0' ? Number(price) : null,
      tauxSS: refund ? Number(refund) : null,
      libelleActeNormeB2: hasPrice ? (refund === '65' ? 'PH7' : 'PH4') : null,
      medicamentException: false,
      agrementCollectivites: true,
      statut: 'AMM',
      dateAMM: `12/03/20${number}`,
      derniereRevision: '04/09/2024',
      libelleSpecialite: name,
      libellePresentation: 'boîte de 1',
      tarifResponsabiliteUcd: null,
      tauxTva: 2.1,
      tfr: false,
      code13Referent: null,
      referenceLppr: null,
      referenceTips: null,
      miseEnGardeChapter: chapter(caution),
      contreIndicationChapter: chapter(`<p>Allergie connue à : ${substance.toLowerCase()}.</p>`),
      effetsIndesirablesChapter: chapter(sideEffects),
    };
  });

export function findDrugs(text: string): AnyRecord[] {
  const words = plain(text).split(' ');
  return drugs.filter(({ libelle }) =>
    words.every((word) =>
      plain(libelle)
        .split(' ')
        .some((one) => one.startsWith(word)),
    ),
  );
}
