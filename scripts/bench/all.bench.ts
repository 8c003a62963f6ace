import { it } from 'vitest';
import { coreRows } from './core';
import type { Row } from './row';
import { webRows } from './web';

const figure = (value: number, unit: string) =>
  `${value.toLocaleString('en', { maximumFractionDigits: value < 10 ? 2 : 0 })} ${unit}`.trim();

it('measures', async () => {
  const rows: Row[] = [...(await coreRows()), ...(await webRows())];
  const lines = rows.map(({ name, ours, floor, unit, aim }) => [
    name,
    figure(ours, unit),
    floor === undefined ? '–' : figure(floor, unit),
    floor ? (ours / floor).toFixed(2) : '–',
    aim ? `≤ ${floor === undefined ? figure(aim, unit) : aim.toFixed(2)}` : '',
  ]);
  const table = [['what', 'ours', 'floor', 'ratio', 'aim'], ...lines];
  const widths = table[0]!.map((_, column) => Math.max(...table.map((line) => line[column]!.length)));
  const text = table
    .map((line) => line.map((cell, column) => cell.padEnd(widths[column]!)).join('  '))
    .join('\n');
  process.stdout.write(`\n${text}\n\n`);
});
