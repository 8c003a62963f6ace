import { expect, it } from 'vitest';
import { parseHtml, plainText } from './html';

it.each([
  ['', []],
  [
    'Prendre <b>à jeun</b> &amp; au calme',
    [[{ text: 'Prendre ' }, { text: 'à jeun', isBold: true }, { text: ' & au calme' }]],
  ],
  [
    '<ul>\n <li>Carte vitale</li>\n <li>Ordonnance</li></ul>',
    [[{ text: 'Carte vitale' }], [{ text: 'Ordonnance' }]],
  ],
  ['<p>D&eacute;j&#224;</p><script>alert("<p>")</script>', [[{ text: 'Déjà' }]]],
  ['<a href="javascript:alert(1)">ici</a>', [[{ text: 'ici' }]]],
  [
    '<a title="a > b" href="https://kelvo.example">ici</a>',
    [[{ text: 'ici', isUnderlined: true, href: 'https://kelvo.example' }]],
  ],
  ['a &constructor; b', [[{ text: 'a &constructor; b' }]]],
  ['température < 38 et > 36', [[{ text: 'température < 38 et > 36' }]]],
])('%j', (html, blocks) => {
  expect(parseHtml(html)).toEqual(blocks);
});

it.each([
  [
    '10<sup>9</sup>/l de CO<sub>2</sub>, le 1<sup>er</sup> &beta;-bloquant &ge; 5 &micro;g &rarr; arr&ecirc;t',
    '10⁹/l de CO₂, le 1er β-bloquant ≥ 5 µg → arrêt',
  ],
  [
    '<ol start="2"><li>Peser</li><li><p>Mesurer</p><ul><li>assis</li></ul></li><li>Noter</li></ol>',
    '2. Peser\n3. Mesurer\nassis\n4. Noter',
  ],
])('keeps the meaning of %j', (html, text) => {
  expect(plainText(html)).toBe(text);
});
