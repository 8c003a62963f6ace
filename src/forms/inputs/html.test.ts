import { expect, it } from 'vitest';
import { parseHtml } from './html';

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
