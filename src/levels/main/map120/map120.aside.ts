import { all, call, on, put, repeat, rotateTo, seq, tweenTo, until } from '@/engine';
import { Aside, appear, say, sound, splash, vanish } from '@/level/kit';
import { plunge } from '@/sets/fishing';
import { SURFACE } from './layout';
import type { map120 } from './map120';

/** On the line, from its first step to the one too many. */
const ROPE = { from: -100, to: 40, y: 136 };
/** Seconds on it, and of one step. */
const WALK = 3;
const STEP = 0.375;

/** The shark sees its takeaway walk a tightrope. What that can do, it can do as well. */
export class TightropeShark extends Aside {
  override during({ nodeRole: hero, nodeBaoXiang: chest, nodeShark: shark }: map120) {
    return [
      until(() => hero.x > chest.x && hero.y > 0),
      say(shark.children[0], '外卖还会走钢丝？！'),
    ];
  }

  override atWin(level: map120) {
    const [shark, acrobat] = [level.nodeShark, level.find('acrobat')!];
    const sway = seq(rotateTo(STEP, 9), rotateTo(STEP, -9));
    return [
      call(() => splash(shark)),
      vanish(shark),
      on(acrobat, put({ x: ROPE.from, y: ROPE.y })),
      appear(acrobat),
      sound(121),
      all(on(acrobat, tweenTo(WALK, { x: ROPE.to })), on(acrobat, repeat(WALK / STEP / 2, sway))),
      on(acrobat, rotateTo(0.7, -24)),
      all(plunge(acrobat, SURFACE - 220, SURFACE), on(acrobat, rotateTo(1, -200))),
      vanish(acrobat),
      appear(shark),
    ];
  }
}
