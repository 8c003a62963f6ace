import type { AnyRecord } from '../core/types';
import { anything, filled, optional, record } from './checks';
import { drugs, findDrugs } from './data/drugs';
import { Answer, type Routes } from './route';

/** The fields that a query asks, with the fields of each record below them. */
type Selection = Map<string, Selection>;

class QueryError extends Error {}

/** Reads the selections of a document; operation names, variables and arguments need no reading here. */
function readSelection(document: string): Selection {
  const tokens = document.replace(/\([^)]*\)/g, ' ').match(/[{}]|\w+/g) ?? [];
  const readLevel = (): Selection => {
    const level: Selection = new Map();
    let last = '';
    for (let token = tokens.shift(); token !== '}'; token = tokens.shift()) {
      if (token === undefined) throw new QueryError('Syntax Error: Expected "}"');
      if (token === '{') level.set(last, readLevel());
      else level.set((last = token), new Map());
    }
    return level;
  };
  while (tokens.length > 0 && tokens.shift() !== '{');
  return readLevel();
}

function select(value: unknown, selection: Selection, at: string): unknown {
  if (Array.isArray(value)) return value.map((one) => select(one, selection, at));
  if (typeof value !== 'object' || value === null) return value;
  if (selection.size === 0) throw new QueryError(`Field "${at}" must have a selection of subfields`);
  return Object.fromEntries(
    [...selection].map(([field, below]) => {
      if (!(field in value)) throw new QueryError(`Cannot query field "${field}" on "${at}"`);
      return [field, select((value as AnyRecord)[field], below, field)];
    }),
  );
}

const roots: Record<string, { variable: string; find: (value: string) => unknown }> = {
  searchDrugs: { variable: 'q', find: findDrugs },
  getDrug: { variable: 'id', find: (id) => drugs.find(({ idProduit }) => idProduit === id) },
};

export const drugRoutes: Routes = {
  'POST posolex': {
    bare: true,
    body: record({ query: filled, variables: anything, operationName: optional(anything) }),
    answer({ body }) {
      try {
        const data: AnyRecord = {};
        for (const [field, selection] of readSelection(body.query)) {
          const root = roots[field];
          if (!root) throw new QueryError(`Cannot query field "${field}" on type "Query"`);
          const value = body.variables?.[root.variable];
          if (typeof value !== 'string')
            throw new QueryError(`Variable "$${root.variable}" of required type "String!" was not provided`);
          const found = root.find(value);
          if (found === undefined) throw new QueryError(`There is no drug "${value}"`);
          data[field] = select(found, selection, field);
        }
        return { data };
      } catch (error) {
        if (!(error instanceof QueryError)) throw error;
        return new Answer({ errors: [{ message: error.message }] }, { status: 400 });
      }
    },
  },
};
