import { slug } from './seeded';

export interface Speciality {
  id: string;
  code: string;
  name: string;
  shortName: string;
  isParamedical: boolean;
  /** In euros. */
  price: number;
  /** In minutes. */
  duration: number;
  expertises: string[];
  reasons: string[];
}

/** code | name | "para" for a paramedical profession | price | minutes | expertises | reasons of its own */
const TABLE = `
SM54 | Médecin généraliste | | 30 | 15 | Médecine du sport, Suivi de grossesse, Diabète | Renouvellement d’ordonnance, Vaccination, Certificat médical
40 | Chirurgien dentiste | | 28 | 30 | Implants, Parodontie | Détartrage, Urgence dentaire, Pose de couronne
70 | Masseur-kinésithérapeute | para | 20 | 30 | Mal de dos, Rééducation du genou, Entorse | Séance de rééducation, Bilan kinésithérapique
SM15 | Dermatologue et vénérologue | | 60 | 15 | Acné, Eczéma, Psoriasis | Contrôle des grains de beauté, Petite chirurgie
SM04 | Cardiologue | | 65 | 30 | Hypertension, Arythmie | Électrocardiogramme, Épreuve d’effort
SM40 | Pédiatre | | 45 | 20 | Troubles du sommeil de l’enfant, Allaitement | Examen du nourrisson, Vaccination de l’enfant
SM48 | Rhumatologue | | 55 | 30 | Arthrose, Ostéoporose | Infiltration
SM38 | Ophtalmologue | | 50 | 15 | Glaucome, Myopie | Bilan de la vue, Fond d’œil
SM20 | Gynécologue médical et obstétrique | | 60 | 20 | Contraception, Endométriose | Suivi gynécologique, Échographie
SM41 | Pneumologue | | 55 | 30 | Asthme, Apnée du sommeil | Exploration respiratoire
SM42 | Psychiatre | | 60 | 45 | Dépression, Burn-out | Séance de psychothérapie
SM44 | Oto-rhino-laryngologue | | 50 | 20 | Vertiges, Acouphènes | Audiogramme
SM24 | Gastro-entérologue et hépatologue | | 60 | 30 | Maladie de Crohn, Reflux | Consultation avant coloscopie
SM16 | Endocrinologue | | 60 | 30 | Thyroïde, Surpoids | Suivi du diabète
SM32 | Neurologue | | 65 | 30 | Migraine, Épilepsie | Électromyogramme
SM50 | Urologue | | 60 | 20 | Calculs rénaux, Prostate | Bilan urinaire
SM02 | Allergologue | | 55 | 30 | Allergie aux pollens, Allergies alimentaires | Tests cutanés, Désensibilisation
SM45 | Radiologue | | 45 | 15 | Imagerie de la femme, Scanner | Radiographie, Échographie
50 | Sage-femme | para | 27 | 30 | Préparation à la naissance, Rééducation périnéale | Entretien prénatal, Suivi de grossesse
93 | Psychologue | para | 55 | 45 | Anxiété, Thérapie de couple | Séance de soutien
91 | Orthophoniste | para | 32 | 30 | Dyslexie, Bégaiement | Bilan du langage
80 | Pédicure-podologue | para | 35 | 30 | Semelles orthopédiques, Pied diabétique | Soin de pédicurie, Bilan podologique
95 | Diététicien | para | 45 | 45 | Nutrition du sport, Allergies alimentaires | Bilan nutritionnel
60 | Infirmier | para | 12 | 15 | Pansements, Soins à domicile | Prise de sang, Injection
94 | Ostéopathe | para | 60 | 45 | Mal de dos, Ostéopathie du nourrisson | Séance d’ostéopathie`;

export const specialities: Speciality[] = TABLE.trim()
  .split('\n')
  .map((line, index) => {
    const [code = '', name = '', kind, price, duration, expertises = '', reasons = ''] = line
      .split('|')
      .map((cell) => cell.trim());
    return {
      id: String(101 + index),
      code,
      name,
      shortName: slug(name),
      isParamedical: kind === 'para',
      price: Number(price),
      duration: Number(duration),
      expertises: expertises.split(', '),
      reasons: reasons.split(', '),
    };
  });

/** What a place that is no medical practice is. */
export const placeKinds = {
  health: { id: '201', code: 'CS01', name: 'Centre de santé', shortName: 'centre-de-sante' },
  pharmacy: { id: '202', code: 'PH01', name: 'Pharmacie', shortName: 'pharmacie' },
  vaccination: {
    id: '203',
    code: 'VAC01',
    name: 'Centre de vaccination',
    shortName: 'centre-de-vaccination',
  },
};

export interface Expertise {
  id: string;
  name: string;
  shortName: string;
  synonyms: { id: string }[];
}

export const expertises: Expertise[] = [
  ...new Set(specialities.flatMap((speciality) => speciality.expertises)),
].map((name, index) => ({ id: String(301 + index), name, shortName: slug(name), synonyms: [] }));
