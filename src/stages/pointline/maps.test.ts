/*
 * Checks the rule for crossing links on small examples, then holds every drawn map against it. For
 * each map, the start, the easier order and the solution are turned into lists of places indexed
 * by ball, so that one function can count the crossings of all three.
 */
import { expect, test } from 'vitest';
import type { Vec2 } from '@/engine';
import { Tools } from '@/framework';
import type { PointRecord } from '@/shell/debug/mgrDebug';
import easierMaps from '../../../resources/cfg/data/map_pointLine.json';
import startMaps from '../../../resources/cfg/data/map_pointLine_start.json';
import { checkIntersection } from './kit/checkIntersection';
import { opinionOf } from './levels/mapPointLine/mapPointLine.aside';
import { SOLUTIONS } from './solutions';

const placeOf = ({ startPosX: x, startPosY: y }: PointRecord): Vec2 => ({ x, y });
/**
 * Each pair comes once and nothing is paired with itself: three items a, b, c give [b, a], [c, a]
 * and [c, b].
 */
const pairsOf = <T>(all: T[]) => all.flatMap((a, i) => all.slice(0, i).map((b) => [a, b]));

test.each([
  ['cross', [0, 0, 4, 4, 0, 4, 4, 0], true],
  ['share an end', [0, 0, 4, 4, 4, 4, 8, 0], false],
  ['touch', [0, 0, 4, 0, 2, 0, 2, 4], false],
  ['run along each other', [0, 0, 4, 0, 2, 0, 6, 0], false],
  ['would cross if one were longer', [0, 0, 1, 1, 0, 4, 4, 0], false],
])('links that %s', (_, numbers, bCross) => {
  const [a, b, c, d] = [0, 2, 4, 6].map((i) => ({ x: numbers[i], y: numbers[i + 1] }));
  expect(checkIntersection(a, b, c, d)).toBe(bCross);
});

test.each(Object.entries<PointRecord[]>(startMaps))('map %s is fair', (id, records) => {
  const links = records.flatMap((it) => it.allTargetPointId.map((other) => [it.pointId, other]));
  const crossings = (at: Vec2[]) =>
    pairsOf(links).filter(([[a, b], [c, d]]) => checkIntersection(at[a], at[b], at[c], at[d]))
      .length;
  const start = records.map(placeOf);
  const easier = [...start];
  // Written by id, as the easier file may list the balls in another order.
  for (const record of easierMaps[id as '1']) easier[record.pointId] = placeOf(record);

  // For map 1, [3, 2, 0, 1] puts ball 0 where ball 3 starts, ball 1 where ball 2 starts, and so
  // on.
  const solved = SOLUTIONS[id].map((ball) => start[ball]);
  expect(crossings(solved)).toBe(0);
  // The cat knows the figure.
  expect(opinionOf(+id, records, solved)).not.toBe(opinionOf(+id, records, []));
  expect(crossings(easier)).toBeLessThan(crossings(start));
  expect(new Set(easier)).toEqual(new Set(start));
  for (const { pointId } of records.filter(({ locked }) => locked)) {
    expect([SOLUTIONS[id][pointId], easier[pointId]]).toEqual([pointId, start[pointId]]);
  }
  // Fingers need room; and however the balls are swapped, no link may hide a crossing by running through a third.
  for (const [a, b] of pairsOf(start)) {
    expect(Tools.pDistance(a, b)).toBeGreaterThanOrEqual(72);
    // Both ends of the pair satisfy the equation themselves, so a count of two means that no third
    // ball is in line.
    const inLine = start.filter((c) => (b.x - a.x) * (c.y - a.y) === (b.y - a.y) * (c.x - a.x));
    expect(inLine).toHaveLength(2);
  }
});
