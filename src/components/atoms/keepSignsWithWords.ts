import type { ReactNode } from 'react';

/** French puts a space before these signs, and never begins a line with one of them. */
export function keepSignsWithWords(content: ReactNode): ReactNode {
  if (typeof content === 'string')
    return content.replace(/ (?=[?!:;»])/g, '\u00a0').replace(/« /g, '«\u00a0');
  return Array.isArray(content) ? content.map(keepSignsWithWords) : content;
}
