import { mapTile } from './data/map';
import { refuse } from './refusal';
import { Answer, type Routes } from './route';

const MOST_TILES = 2000;
const drawn = new Map<string, string>();

export const tileRoutes: Routes = {
  /** "tiles/12/2103/1463.svg", as map views count them. */
  'GET tiles/:zoom/:column/:row': {
    bare: true,
    answer({ params }) {
      const numbers = [params.zoom, params.column, params.row].map((text) => Number.parseInt(text ?? '', 10));
      if (!numbers.every((value) => value >= 0) || Number(numbers[0]) > 22)
        refuse(404, 'NOT_FOUND', 'there is no such tile');
      const name = numbers.join('/');
      const tile = drawn.get(name) ?? mapTile(...(numbers as [number, number, number]));
      if (drawn.size >= MOST_TILES) drawn.clear();
      drawn.set(name, tile);
      return new Answer(tile, { type: 'image/svg+xml', isLasting: true });
    },
  },
};
