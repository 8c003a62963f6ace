import { expect, it } from 'vitest';
import type { Drug } from '../drugDatabase';
import { drugTitle, referenceRows, refundText } from './drugFacts';

const bare: Drug = { idProduit: '1' };
const valueOf = (drug: Partial<Drug>, row: string) =>
  referenceRows({ ...bare, ...drug }).find(({ label }) => label === row)?.value;

it.each<[Partial<Drug>, Record<string, string | undefined>]>([
  [
    {},
    {
      'Code UCD7': '',
      'Laboratoire titulaire AMM': undefined,
      'Laboratoire exploitant': 'non communiqué',
      'Prix de vente TTC': 'non communiqué',
      'Base de remboursement': '0€',
      'Référence LPPR': 'aucun',
    },
  ],
  [{ prixVente: 0 }, { 'Prix de vente TTC': 'non communiqué' }],
  [
    { prixVente: 1234, baseRemboursementSS: 1000 },
    { 'Prix de vente TTC': '12.34€', 'Base de remboursement': '10€' },
  ],
  [{ statut: 'AMM', laboratoireTitulaire: { nom: 'Labo' } }, { 'Laboratoire titulaire AMM': 'Labo' }],
  [{ statut: 'AMM', laboratoireTitulaire: { nom: '' } }, { 'Laboratoire titulaire AMM': undefined }],
  [{ statut: 'ATU', laboratoireTitulaire: { nom: 'Labo' } }, { 'Laboratoire titulaire AMM': undefined }],
  [{ laboratoireExploitant: { nom: '' } }, { 'Laboratoire exploitant': '' }],
  [{ referenceTips: 'T1' }, { 'Référence LPPR': 'T1' }],
])('says of %o what is known', (drug, rows) => {
  for (const [row, value] of Object.entries(rows)) expect(valueOf(drug, row), row).toBe(value);
});

it.each([
  [65, /: 65\s%$/],
  ['30', /: 30\s%$/],
  [0, /^Non remboursé$/],
  ['inconnu', /^Non remboursé$/],
  [undefined, /^Non remboursé$/],
])('reads the refund rate %o', (tauxSS, text) => {
  expect(refundText({ ...bare, tauxSS })).toMatch(text);
});

it('names a drug by the shortest name that it has', () => {
  const names = { libelle: 'Long', libelleCourt: 'Court', libelleAbrege: '' };
  expect(drugTitle({ ...bare, ...names, dosage: '5 mg' })).toBe('Court 5 mg');
  expect(drugTitle({ ...bare, ...names, dosage: null })).toBe('Court');
});
