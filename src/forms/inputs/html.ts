import { decode } from './htmlCharacters';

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

/** No text can be raised or lowered inside another one, so these stand in for "10<sup>9</sup>" and "H<sub>2</sub>O". */
const PLAIN = '0123456789+-−=()';
const RAISED = '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁼⁽⁾';
const LOWERED = '₀₁₂₃₄₅₆₇₈₉₊₋₋₌₍₎';
const shift = (text: string, shifted: string) =>
  Array.from(text, (character) => shifted[PLAIN.indexOf(character)] ?? character).join('');

function safeAddress(attributes: string): string | undefined {
  const [, , quoted] = /\bhref\s*=\s*(["'])(.*?)\1/i.exec(attributes) ?? [];
  const address = decode(quoted ?? '').trim();
  return /^(https?:|mailto:|tel:)/i.test(address) ? address : undefined;
}

const firstNumber = (attributes: string): number =>
  Number(/\bstart\s*=\s*["']?(\d+)/i.exec(attributes)?.[1] ?? 1);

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
  const depth = { bold: 0, italic: 0, underline: 0, raised: 0, lowered: 0 };
  let href: string | undefined;
  /** The open lists, each with the number of its next item; one without numbers has none. */
  const lists: (number | undefined)[] = [];
  let itemNumber: HtmlRun | undefined;

  const countItem = () => {
    const number = lists.pop();
    lists.push(number && number + 1);
    if (!number) return;
    itemNumber = { text: `${number}. ` };
    blocks.at(-1)?.push(itemNumber);
  };

  const add = (source: string) => {
    const block = blocks.at(-1) ?? [];
    const isAtStart = block.length === 0 || /\s$/.test(block.at(-1)?.text ?? '');
    let text = decode(source.replace(/[ \t\r\n]+/g, ' ').replace(isAtStart ? /^ / : /^$/, ''));
    if (!text) return;
    if (depth.raised > 0) text = shift(text, RAISED);
    if (depth.lowered > 0) text = shift(text, LOWERED);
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
    // A paragraph that begins an item goes on behind the item's number.
    const isNumbered = itemNumber !== undefined && blocks.at(-1)?.at(-1) === itemNumber;
    if (BLOCKS.test(name) && (name === 'li' || !isNumbered)) blocks.push([]);
    if (/^[ou]l$/.test(name)) {
      if (tag[1]) lists.pop();
      else lists.push(name === 'ol' ? firstNumber(tag[3]) : undefined);
    }
    if (name === 'li' && !tag[1]) countItem();
    if (/^(b|strong|h[1-6]|th)$/.test(name)) depth.bold += step;
    if (/^(i|em)$/.test(name)) depth.italic += step;
    if (name === 'u') depth.underline += step;
    if (name === 'sup') depth.raised += step;
    if (name === 'sub') depth.lowered += step;
    if (name === 'a') href = tag[1] ? undefined : safeAddress(tag[3]);
    if (name === 'br') blocks.at(-1)?.push({ text: '\n' });
    // The cells of a row follow each other in one line.
    if (/^t[dh]$/.test(name) && tag[1]) blocks.at(-1)?.push({ text: '  ' });
  }
  add(source.slice(position));
  return blocks.filter((block) => block.some(({ text }) => text.trim()));
}
