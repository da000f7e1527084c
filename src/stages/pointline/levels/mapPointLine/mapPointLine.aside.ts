import type { Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { Aside, lastWord } from '@/level/kit';
import type { PointRecord } from '@/shell/debug/mgrDebug';
import { BELOW_CAT } from '@/stages/pointline/kit/YarnRoom';
import { SOLUTIONS } from '@/stages/pointline/solutions';
import { startLayoutOf } from './layouts';
import type { mapPointLine } from './mapPointLine';

/** What the cat says of the figure that a map was drawn as. */
const OPINIONS: Partial<Record<number, string>> = {
  1: '风筝有了，\n风归你吹',
  2: '信封？快！\n给我寄条鱼',
  3: '钻石！好大！\n……毛线的？',
  4: '房子不错，\n猫门在哪？',
  5: '开船钓鱼去！\n……会沉吗？',
  6: '画的是我？\n我哪有这么胖',
  7: '对着星星许愿：\n再来一团',
  8: '盾牌？\n挡得住猫爪吗',
  9: '都别动！\n这只蝴蝶归我',
  10: '小乌龟？\n陪我晒太阳吧',
  11: '火箭！带我去\n月球抓老鼠',
  12: '纸箱？归我了！\n盖子呢？',
  13: '鱼！！\n怎么是毛线味',
  14: '小松树？\n我最会爬树了',
  15: '渔网？！\n今晚有鱼吃了',
  16: '风车？别转！\n我会忍不住追',
  17: '送我爱心？\n我只收罐头',
  18: '狗？！快！\n快缠回去！！',
  19: '下雪了？\n我回被窝了',
  20: '花开了！\n等我啃一口',
};

/** Many a tangle comes loose in other ways as well. */
const ABSTRACT = ['这画的啥？\n……像条鱼', '看不懂，\n一定很贵', '倒过来看，\n是我的爪印'];
/** Share of its threads by which a figure is still known. */
const LIKENESS = 0.75;

/** On the card the cat has the last word: she tells what she takes the figure for. */
export class Opinion extends Aside {
  override atWin(level: mapPointLine) {
    const { mapid, allPoints } = level;
    const opinion = opinionOf(mapid, startLayoutOf(mapid)!, allPoints);
    return [lastWord(level.find('cat')!, opinion, BELOW_CAT)];
  }
}

/** The cat looks at the untangled balls, which lie in these places. */
export function opinionOf(
  mapId: number,
  drawn: readonly PointRecord[],
  balls: readonly Vec2[],
): string {
  const placeOf = (ball: Vec2) =>
    drawn.findIndex(({ startPosX: x, startPosY: y }) => Tools.pDistance(ball, { x, y }) < 1);
  const threads = threadsOf(drawn, balls.map(placeOf));
  const figure = new Set(threadsOf(drawn, SOLUTIONS[mapId]));
  const alike = threads.filter((thread) => figure.has(thread)).length;
  const opinion = alike >= LIKENESS * threads.length && OPINIONS[mapId];
  return opinion || ABSTRACT[mapId % ABSTRACT.length];
}

/** From which place to which, whatever balls lie there. */
const threadsOf = (drawn: readonly PointRecord[], places: readonly number[] = []): string[] =>
  drawn.flatMap(({ allTargetPointId }, ball) =>
    allTargetPointId.map((other) => [places[ball], places[other]].sort().join('-')),
  );
