import {
  type Action,
  call,
  delay,
  instantiate,
  later,
  type Node,
  on,
  Sprite,
  seq,
  tweenTo,
} from '@/engine';
import { GROUND_Y, hold, Picture } from '@/level/kit';

/** Seconds for which it keeps each of its looks. */
const MELTING = 0.8;
const FLIGHT = 0.3;

/** A step: he takes one out of the freezer, and is left with the stick. */
export function meltInHand(hero: Node, freezer: Node): Action {
  const ice = freezer.addChild(
    instantiate(<Picture name="nodeIceCeam" path="2d/map097/ice0" y={70} />),
  );
  const become = (look: string) =>
    call(() => (ice.getComponent(Sprite)!.path = `2d/map097/${look}`));
  return seq(
    hold(hero, ice, { seconds: FLIGHT, x: -20, y: -9 }),
    delay(MELTING - FLIGHT),
    become('ice1'),
    delay(MELTING),
    become('ice2'),
    delay(MELTING),
    become('stick'),
    later(() => {
      ice.moveInto(hero.parent!);
      return on(ice, tweenTo(0.3, { y: GROUND_Y + 3, angle: 90 }));
    }),
  );
}
