import { all, call, jumpTo, moveTo, on, sineInOut } from '@/engine';
import { Aside, lastWord, say, setBodily } from '@/level/kit';
import { FLOOR, GameBee, strokeCrosses } from '@/stages/line/kit';
import type { map3049 } from './map3049';

/** Where the bees fly that are the customer's legs, belly and head, and his hat; and seconds in which they dress up. */
const FIGURE = [
  [-18, 22],
  [18, 22],
  [-20, 56],
  [20, 56],
  [0, 88],
  [0, 120],
];
const HAT = 154;
const SECONDS = 0.6;

/** He sells honey. What the bees can't take back they try to buy, all six under one hat. */
export class Customer extends Aside {
  override atWin(level: map3049) {
    const { nodeRole: hero, nodeCustomer: place } = level;
    const hat = level.find('hat')!;
    const bees = level.getComponentsInChildren(GameBee).filter(({ node }) => node.activeInScene);
    if (bees.length < FIGURE.length || !strokeCrosses(hero, place)) return [];
    const dressUp = FIGURE.map(([x, y], i) =>
      on(bees[i].node, moveTo(SECONDS, place.x + x, FLOOR + y).ease(sineInOut)),
    );
    const gather = () => {
      for (const bee of bees) {
        bee.followTarget = null;
        bee.setAngle(180);
        setBodily(bee.node, false);
        bee.node.moveInto(level);
      }
      hat.moveInto(level);
    };
    return [
      call(gather),
      all(...dressUp, on(hat, jumpTo(SECONDS, place.x, FLOOR + HAT, 40))),
      say(hat, '老板，买蜜！我不是蜜蜂~', { hold: 1.6, onCard: true }),
      lastWord(hero, '今天不营业！', { toThe: 'left' }),
    ];
  }
}
