import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, normalize, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { readTable, type Table } from './readTable.ts';

const ENTRY = 'virtual:tables';
const DATA = 'virtual:tables/tables';
const RESOURCES = resolve(import.meta.dirname, '../../resources');

/** All tables by name, in the form in which the game loads them. */
export function mergeTables(resources: string): Record<string, Table> {
  const merged: Record<string, Table> = {};
  for (const file of filesIn(join(resources, 'cfg'), '.csv')) {
    merged[basename(file, '.csv')] = readTable(readFileSync(file, 'utf8'), file);
  }
  if (merged.spine_db) addSkeletons(merged.spine_db, join(resources, 'skeleton'));
  if (merged.stage_db) bringTips(merged.stage_db, Object.values(merged));
  return merged;
}

/** A main level that is played again under another number brings its tip along, unless the row has its own. */
function bringTips(main: Table, tables: Table[]) {
  const cell = ({ fields }: Table, row: string[], field: string) => row[fields.indexOf(field)];
  const tips = new Map(main.values.map((row) => [cell(main, row, 'id'), cell(main, row, 'tip')]));
  for (const table of tables) {
    const tip = table.fields.indexOf('tip');
    if (tip < 0 || !table.fields.includes('normalStageId')) continue;
    for (const row of table.values) row[tip] ||= tips.get(cell(table, row, 'normalStageId')) ?? '';
  }
}

/** Gives every drawn character a row, so that a new one needs no entry of its own. */
function addSkeletons(table: Table, folder: string) {
  const known = new Set(table.values.map((row) => row[table.fields.indexOf('id')]));
  for (const file of filesIn(folder, '.json')) {
    const name = basename(file, '.json');
    if (known.has(name)) continue;
    const cells: Record<string, string> = { id: name, name, jsonFileName: `skeleton/${name}` };
    table.values.push(table.fields.map((field) => cells[field] ?? ''));
  }
}

function filesIn(folder: string, ending: string): string[] {
  const names = readdirSync(folder).filter((name) => name.endsWith(ending));
  return names.sort().map((name) => join(folder, name));
}

/** Serves the tables as `virtual:tables`, whose default export loads them. */
export function tables(): Plugin {
  return {
    name: 'tables',
    resolveId: (id) => (id === ENTRY || id === DATA ? `\0${id}` : undefined),
    load(id) {
      if (id === `\0${ENTRY}`) {
        return `export default () => import('${DATA}').then((module) => module.default)`;
      }
      if (id !== `\0${DATA}`) return undefined;
      const tables = JSON.stringify(mergeTables(RESOURCES));
      return `export default JSON.parse(${JSON.stringify(tables)})`;
    },
    hotUpdate({ file }) {
      if (!file.endsWith('.csv') || normalize(dirname(file)) !== join(RESOURCES, 'cfg'))
        return undefined;
      const module = this.environment.moduleGraph.getModuleById(`\0${DATA}`);
      return module ? [module] : [];
    },
  };
}
