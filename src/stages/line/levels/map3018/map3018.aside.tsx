import { all, bounceOut, fadeOut, on, scaleTo, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, FalseDoor, Prop, say, sound } from '@/level/kit';

/** Pixels: so near he bumps into it, and so far below it he is in the garden. */
const NEAR = 58;
const BELOW = 60;
const FLOP_SOUND = 106;

/** It is only propped up, and flops over when he walks into it. */
export const CardboardDoor = ({ x, y }: { x: number; y: number }) => (
  <>
    <Prop name="strut" picture="2d/map3018/strut" x={x + 62} y={y} />
    <FalseDoor name="cutOut" look="doorWood" x={x} y={y} />
    <Flop />
  </>
);

class Flop extends Aside {
  override during(level: mapBase) {
    const { nodeRole: hero } = level;
    const [door, strut] = [level.find('cutOut')!, level.find('strut')!];
    return [
      until(() => hero.x > door.x - NEAR && hero.y > door.y - BELOW),
      sound(FLOP_SOUND),
      all(on(door, scaleTo(0.5, 1, 0.08).ease(bounceOut)), on(strut, fadeOut(0.2))),
      say(hero, '纸糊的？！'),
    ];
  }
}
