import { existsSync } from 'node:fs';
import loadTables from 'virtual:tables';
import { expect, it } from 'vitest';
import boards from '../../resources/cfg/data/map_grid.json';
import shapes from '../../resources/cfg/data/texture_grid.json';
import { TABLE_KEYS } from '../../src/shell/tables/tableKeys';
import { readTable } from './readTable';

const good = 'id,name,list\nI,S,A\n1,"two\nlines",[1]\n';

it.each([
  ['a missing cell', '2,b', 'line 5, column 3 (list): 2 cells for 3 fields'],
  ['a cell too many', '2,b,[],x', 'line 5, column 4 (no name): 4 cells for 3 fields'],
  ['no number', '2x,b,[]', 'line 5, column 1 (id): "2x" is not a number'],
  ['broken JSON', '2,b,[1', 'line 5, column 3 (list): "[1" is not a JSON list'],
  ['a key given twice', '1,b,[]', 'line 5, column 1 (id): "1" already stands in line 3'],
  ['a stray quote', '2,b"c,[]', 'line 5: a quote stands alone'],
])('stops at %s and says where', (_, row, message) => {
  expect(() => readTable(good + row, 'cfg/stage_db.csv')).toThrow(`cfg/stage_db.csv, ${message}`);
});

it('stops at an unknown type', () => {
  const text = good.replace('I,S,A', 'I,T,A');
  expect(() => readTable(text, 'cfg/stage_db.csv')).toThrow('line 2, column 2 (name)');
});

type Row = Record<string, string>;
const tables = await loadTables();

function rows(table: string): Row[] {
  const { fields, values } = tables[table]!;
  return values.map((row) => Object.fromEntries(row.map((cell, i) => [fields[i]!, cell])));
}

function column(table: string, field: string): string[] {
  return rows(table).map((row) => row[field]!);
}

function list<T = string>(cell: string | undefined): T[] {
  return cell ? JSON.parse(cell) : [];
}

/** The fields that the game reads from the tables whose rows are ours. */
const FIELDS = {
  random_name_part1_db: 'word',
  random_name_part2_db: 'word',
  shop_template_db: 'id items name',
  sound_db: 'id name type fileName bStopAllEffect length bLoop',
  spine_db: 'id name jsonFileName bPremultipliedAlpha',
  stage_db: 'id mapName statisId type tip sucText bCanSkip',
  stage_girl_db: 'id mapName normalStageId statisId type tip sucText bCanSkip adEventId',
  stage_monster_db: 'id mapName normalStageId statisId type tip sucText bCanSkip adEventId',
  stage_difficulty_db: 'id mapName normalStageId statisId type tip sucText bCanSkip adEventId',
  stage_mirror_db: 'id mapName normalStageId statisId type tip sucText bCanSkip',
  stage_iwanner_db: 'id mapName statisId type sucText bUseEnergy',
  stage_dfinder_db: 'id mapName statisId type tip sucText bCanSkip adEventId iconTitle',
  stage_line_db:
    'id mapName statisId type tip bCanSkip rewardPartId alertPartInfo stageIcon stageIconLock',
  stage_pfinder_db: 'id mapName statisId type title tip sucText bCanSkip icon',
  stage_word_game_db: 'id mapName statisId type tip sucText bCanSkip',
  stage_pointline_db: 'id mapName mapId statisId type icon lockIcon scale rate',
  ui_button_click_point_event_db: 'viewName buttonName parentViewName selfPointEventId',
  ui_open_close_point_event_db:
    'viewName pointEventId followContextFiled1 followContextFiled2 followContextFiled3',
};

it('has every table with the fields that are read', () => {
  expect(Object.keys(tables)).toEqual(expect.arrayContaining(Object.keys(TABLE_KEYS)));
  for (const [table, fields] of Object.entries(FIELDS)) {
    expect(tables[table]!.fields, table).toEqual(expect.arrayContaining(fields.split(' ')));
  }
});

const STAGES = Object.keys(TABLE_KEYS).filter((name) => /^stage_.*db$/.test(name));

it.each(STAGES)('%s counts from 1 and every stage has its level, name and tip', (table) => {
  const stages = rows(table);
  const counted = stages.filter((row) => row.type === '1');
  expect(counted.map((row) => Number(row.id))).toEqual(counted.map((_, i) => i + 1));
  for (const row of stages) {
    expect(row.mapName).toMatch(/^map(\d{3,4}|PointLine)$/);
    for (const field of ['statisId', 'tip', 'title', 'sucText']) {
      expect(row[field], `${field} of stage ${row.id}`).not.toBe('');
    }
  }
});

it('counts the stages of a run without a gap, and ends it in its end room', () => {
  for (const [table, endRoom] of [
    ['stage_db', 'map998'],
    ['stage_mirror_db', 'map998'],
    ['stage_line_db', 'map3998'],
  ]) {
    const run = rows(table).filter((row) => row.type === '1');
    expect(run.map((row) => Number(row.id))).toEqual(run.map((_, i) => i + 1));
    expect(run.findIndex((row) => row.mapName === endRoom)).toBe(run.length - 1);
  }
});

it('replays main levels under their own tips', () => {
  const main = new Map(rows('stage_db').map((row) => [row.id, row]));
  for (const kind of ['girl', 'monster', 'difficulty']) {
    for (const { normalStageId, mapName, tip } of rows(`stage_${kind}_db`)) {
      expect(main.get(normalStageId!)).toMatchObject({ mapName, tip });
    }
  }
  for (const id of column('stage_mirror_db', 'normalStageId').filter(Boolean)) {
    expect(main.has(id)).toBe(true);
  }
});

type Cell = [column: number, row: number];

const grid = (grids: Record<string, number[][]>, id?: string | number) => grids[id!]!;

/** The cells of the board that a piece covers, its turned box standing on the anchor. */
function covered(shape: number[][], [x, y]: Cell, angle: number): string[] {
  let cells = shape.flatMap((row, r) => row.flatMap((on, c): Cell[] => (on ? [[c, r]] : [])));
  let [width, height] = [shape[0]!.length, shape.length];
  for (let turns = -angle / 90; turns > 0; turns--) {
    cells = cells.map(([c, r]) => [r, width - 1 - c]);
    [width, height] = [height, width];
  }
  return cells.map(([c, r]) => `${x + c},${y + r}`);
}

it.each(rows('puzzle_stage_db'))('packs suitcase $id by its own solution', (stage) => {
  const board = grid(boards, stage.mapId);
  const free = new Set(covered(board, [0, 0], 0));
  const anchors = list<Cell>(stage.tipItemPosArr);
  const angles = list<number>(stage.tipItemAngle);
  for (const [i, item] of list<number>(stage.tipItemIds).entries()) {
    for (const cell of covered(grid(shapes, item), anchors[i]!, angles[i] ?? 0)) {
      expect(free.delete(cell), `piece ${item} on ${cell}`).toBe(true);
    }
  }
});

it('names only ads, remote values, parts and pictures that exist', () => {
  const ads = column('ad_event_db', 'id');
  const namedAds = [
    ...column('ad_banner_int_ui_db', 'bannerEventId'),
    ...column('ad_banner_int_ui_db', 'intEventId'),
    ...STAGES.flatMap((table) => column(table, 'adEventId')),
  ];
  expect(ads).toEqual(expect.arrayContaining(namedAds.filter(Boolean)));

  const remote = [
    ...column('cop_db', 'key'),
    ...column('cop_process_db', 'outputFieldNames').flatMap((cell) => list(cell)),
  ];
  const namedRemote = [
    ...column('cop_process_db', 'id'),
    ...column('ad_event_db', 'ratioFromCopKey'),
    ...column('ad_event_db', 'cdFromCopKey'),
    ...column('ad_banner_int_ui_db', 'nativeExtraBtnCop'),
  ];
  expect(remote).toEqual(expect.arrayContaining(namedRemote.filter(Boolean)));

  const parts = column('part_db', 'id');
  const namedParts = [
    ...column('part_type_db', 'defaultPartId'),
    ...column('stage_line_db', 'rewardPartId'),
  ];
  expect(parts).toEqual(expect.arrayContaining(namedParts.filter(Boolean)));

  const pictures = STAGES.flatMap(rows).flatMap((row) => [
    row.iconTitle,
    row.stageIcon,
    row.stageIconLock,
    row.lockIcon,
    ...(row.icon?.startsWith('[') ? list(row.icon) : [row.icon]),
  ]);
  for (const { type, resource } of rows('puzzle_item_db'))
    if (type === '1') pictures.push(resource);
  const skeletons = column('spine_db', 'id');
  const animated = rows('puzzle_item_db').filter((row) => row.type === '2');
  expect(skeletons).toEqual(expect.arrayContaining(animated.map((row) => row.resource)));

  const missing = pictures.filter((path) => path && !existsSync(`resources/${path}.svg`));
  expect(missing).toEqual([]);
});
