/**
 * Makes `core/addresses/localities/inseePostcodes.ts`: the postcodes of the municipalities for which the
 * platform's own localities cannot be relied on. Run it after an update of the official correspondence:
 *
 *   npx tsx scripts/localities.ts
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';

interface Municipality {
  code: string;
  departement: string;
  type: string;
  codesPostaux?: string[];
}

/** Overseas collectivities, taken whole. */
const wholeDepartments = ['975', '977', '978', '986', '987', '988', '989'];

/** Elsewhere, the municipalities by department: merged ones, and ones served from several post offices or by a neighbour's. */
const chosen: Record<string, string> = {
  '03': '151 250',
  '04': '058 066 150 154 234',
  '07': '011 136',
  '08': '115 116 491',
  '10': '003',
  '11': '323',
  '12': '021 048 056 089 090 096 120 133 145 167 176 177 202 208 218 223 224 235 257 270 300',
  '13': '211 212 213 214',
  '14': '005 027 061 098 431',
  '15': '105 142',
  '16': '110 186',
  '19': '010 248',
  '21': '272',
  '22': '055',
  '24': '026 064 189 312 335',
  '25': '434 438',
  '26': '374',
  '27': '022 049 062 070 213',
  '29': '199 227',
  '2A': '004 008 041 090 091 130 240 247 300 348 362',
  '2B': '033 049 093 201 261 314',
  '32': '079 365',
  '33': '063 380',
  '35': '004 163 220',
  '36': '244',
  '38': '225 253 292',
  '39': '017 102 130 274 283',
  '41': '059 173',
  '42': '218 245 268',
  '43': '090',
  '44': '005 109',
  '45': '191',
  '46': '232 268',
  '48': '027 087 094 126 127',
  '49': '023 092 244 301 307',
  '50': '041 099 129 215 236',
  '51': '030 457 478 522 612',
  '61': '007 081 196 474 484',
  '71': '085',
  '74': '010 109 275 282',
  '76': '034 351 476 618',
  '79': '013 063 064 077 179',
  '83': '105',
  '86': '019 042 115 281',
  '91': '479',
  '93': '066',
  '973': '01 10',
};

/** Monaco has a code of the list of countries, and no entry in the French correspondence. */
const monaco: [string, string] = ['99138', '98000'];

/** Of several postcodes the smallest of the municipality's own department holds, as in the address search. */
function postcodeOf({ code, departement, codesPostaux = [] }: Municipality): string {
  const own = codesPostaux.filter((postcode) => postcode.startsWith(departement));
  const [smallest] = (own.length > 0 ? own : codesPostaux).toSorted();
  if (!smallest) throw new Error(`The correspondence gives no postcode for ${code}.`);
  return smallest;
}

const correspondence = createRequire(import.meta.url).resolve(
  '@etalab/decoupage-administratif/data/communes.json',
);
const municipalities = (JSON.parse(readFileSync(correspondence, 'utf8')) as Municipality[]).filter(
  ({ type }) => type === 'commune-actuelle' || type === 'arrondissement-municipal',
);
const byCode = new Map(municipalities.map((municipality) => [municipality.code, municipality]));

const codes = [
  ...Object.entries(chosen).flatMap(([department, numbers]) =>
    numbers.split(' ').map((number) => department + number),
  ),
  ...municipalities
    .filter(({ departement }) => wholeDepartments.includes(departement))
    .map(({ code }) => code),
];
const rows = codes.map((code): [string, string] => {
  const municipality = byCode.get(code);
  if (!municipality) throw new Error(`The correspondence no longer knows ${code}.`);
  return [code, postcodeOf(municipality)];
});

const table = [...rows, monaco].toSorted(([a], [b]) => (a < b ? -1 : 1));
writeFileSync(
  fileURLToPath(new URL('../core/addresses/localities/inseePostcodes.ts', import.meta.url)),
  `// Made by scripts/localities.ts from the official correspondence: not edited by hand.

/** The postcode to use for a municipality, by its INSEE code. */
export const inseePostcodes: Readonly<Record<string, string>> = {
${table.map(([code, postcode]) => `  '${code}': '${postcode}',`).join('\n')}
};
`,
);
console.log(`${table.length} municipalities written.`);
