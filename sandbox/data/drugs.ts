import type { AnyRecord } from '../../core/types';
import { plain } from './seeded';

/** substance | dosage | form | route | class | indication | refund in percent | price in cents | "libre" when sold without prescription */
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
Ceftriaxone | 1 g | poudre pour solution injectable | IM | Antibiotique | Infection sévère | 65 | 689 |
Diclofénac | 50 mg | comprimé | orale | Anti-inflammatoire | Arthrose, lombalgie | 65 | 277 |
Vitamine D | 100 000 UI | solution buvable | orale | Vitamine | Carence en vitamine D | 65 | 121 |`;

const named = (libelle: string, more: AnyRecord = {}) => ({ libelle, ...more });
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
    const name = `${substance.toUpperCase()} ${dosage} ${form}`;
    const laboratory = { nom: 'Laboratoire Exemple' };
    return {
      idProduit: `70${number}`,
      libelle: `${name}, boîte de 1`,
      libelleCourt: name,
      libelleAbrege: substance.toUpperCase(),
      dosage,
      forme: form,
      lstPosologies: [
        {
          noPosologie: 1,
          libelleTerrain: 'Adulte',
          libelleVariante: 'Dose habituelle',
          libellePosologie: 'Suivez la dose et la durée de votre ordonnance.',
        },
      ],
      lstClassesTherapeutiques: [named(family)],
      lstPrincipesActifs: [named(substance, { commentaire: null })],
      lstExcipients:
        route === 'orale'
          ? [named('Lactose', { commentaire: null }), named('Amidon de maïs', { commentaire: null })]
          : [],
      lstIndications: indication.split(', ').map((one) => named(one)),
      lstContresIndications: [named(`Hypersensibilité : ${substance.toLowerCase()}`)],
      lstVoies: [named(route)],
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
      prixVente: Number(price),
      baseRemboursementSS: refund === '0' ? 0 : Number(price),
      tauxSS: Number(refund),
      libelleActeNormeB2: refund === '65' ? 'PH7' : 'PH4',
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
      miseEnGardeChapter: chapter(
        '<p>Demandez conseil à votre médecin ou à votre pharmacien avant toute prise.</p>',
      ),
      contreIndicationChapter: chapter(`<p>Allergie connue à : ${substance.toLowerCase()}.</p>`),
      effetsIndesirablesChapter: chapter('<p>Rarement : <b>éruption cutanée</b>, troubles digestifs.</p>'),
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
