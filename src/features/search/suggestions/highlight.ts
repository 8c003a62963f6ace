export interface Word {
  text: string;
  isMatch: boolean;
}

const marks = ['<em>', '</em>', '<em>', '</em>'];

/** The words of a highlighted text. One that matched in part is emphasised as a whole. */
export const highlightedWords = (value?: string | null): Word[] =>
  (value ?? '')
    .split(' ')
    .filter((word) => word !== '')
    .map((word) => ({
      isMatch: word.includes('<em>'),
      text: word.includes('<em>') ? marks.reduce((text, mark) => text.replace(mark, ''), word) : word,
    }));

/** As the search knows words: in small letters, without accents. Spaces stay. */
export const normaliseQuery = (text: string): string =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '');
