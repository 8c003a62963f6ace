export interface HtmlRun {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  /** Only addresses that a text may safely open. */
  href?: string;
}

/** A paragraph, a heading, an item of a list or a row of a table. */
export type HtmlBlock = HtmlRun[];

const BLOCKS = /^(p|div|h[1-6]|ul|ol|li|table|thead|tbody|tr|section|article|blockquote|hr)$/;
const UNSEEN = /<!--[\s\S]*?-->|<(script|style|head|title)\b[\s\S]*?<\/\1\s*>/gi;
const TAG = /<(\/?)([a-z][a-z0-9]*)\b((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;

/** The names of the characters 160 to 255, in their order. */
const LATIN =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml'.split(
    ' ',
  );
const characters: Record<string, string> = {
  ...Object.fromEntries(LATIN.map((name, index) => [name, String.fromCharCode(160 + index)])),
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  OElig: 'Œ',
  oelig: 'œ',
  euro: '€',
  hellip: '…',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  ndash: '–',
  mdash: '—',
  bull: '•',
  le: '≤',
  ge: '≥',
};

function decode(text: string): string {
  return text.replace(/&(?:#x([0-9a-f]+)|#(\d+)|([a-z0-9]+));/gi, (entity, hex, decimal, name) => {
    if (name) return Object.hasOwn(characters, name) ? characters[name] : entity;
    const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });
}

function safeAddress(attributes: string): string | undefined {
  const [, , quoted] = /\bhref\s*=\s*(["'])(.*?)\1/i.exec(attributes) ?? [];
  const address = decode(quoted ?? '').trim();
  return /^(https?:|mailto:|tel:)/i.test(address) ? address : undefined;
}

/** An HTML text as lines without its tags; any other text as it stands. */
export const plainText = (text: string): string =>
  text.search(TAG) < 0
    ? text
    : parseHtml(text)
        .map((block) => block.map((run) => run.text).join(''))
        .join('\n');

/** The texts of an HTML text, with what their tags say of their look. Unknown tags leave their content as it is. */
export function parseHtml(html: string): HtmlBlock[] {
  const blocks: HtmlBlock[] = [[]];
  const depth = { bold: 0, italic: 0, underline: 0 };
  let href: string | undefined;

  const add = (source: string) => {
    const block = blocks.at(-1) ?? [];
    const isAtStart = block.length === 0 || /\s$/.test(block.at(-1)?.text ?? '');
    const text = decode(source.replace(/[ \t\r\n]+/g, ' ').replace(isAtStart ? /^ / : /^$/, ''));
    if (!text) return;
    block.push({
      text,
      ...(depth.bold > 0 && { isBold: true }),
      ...(depth.italic > 0 && { isItalic: true }),
      ...((depth.underline > 0 || href) && { isUnderlined: true }),
      ...(href && { href }),
    });
  };

  const source = html.replace(UNSEEN, '');
  let position = 0;
  for (const tag of source.matchAll(TAG)) {
    add(source.slice(position, tag.index));
    position = tag.index + tag[0].length;
    const name = tag[2].toLowerCase();
    const step = tag[1] ? -1 : 1;
    if (BLOCKS.test(name)) blocks.push([]);
    if (/^(b|strong|h[1-6]|th)$/.test(name)) depth.bold += step;
    if (/^(i|em)$/.test(name)) depth.italic += step;
    if (name === 'u') depth.underline += step;
    if (name === 'a') href = tag[1] ? undefined : safeAddress(tag[3]);
    if (name === 'br') blocks.at(-1)?.push({ text: '\n' });
    // The cells of a row follow each other in one line.
    if (/^t[dh]$/.test(name) && tag[1]) blocks.at(-1)?.push({ text: '  ' });
  }
  add(source.slice(position));
  return blocks.filter((block) => block.some(({ text }) => text.trim()));
}
