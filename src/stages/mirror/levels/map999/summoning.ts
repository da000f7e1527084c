import {
  type Action,
  all,
  backOut,
  call,
  delay,
  fadeIn,
  fadeOut,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  rotateBy,
  scaleTo,
  seq,
} from '@/engine';
import { appear, sound } from '@/level/kit';

const DRAGON_SOUND = 126;

/** A step: the pearls rise from the altar, blinking, and one after another take their places in the ring. */
export function gather(slots: readonly Node[], ring: Node, beam: Node): Action {
  const places = ring.children.map((place) => place.worldPosition);
  const flights = slots.map((slot, i) => {
    const glow = slot.getChildByName('bg')!;
    const { x, y } = slot.parent!.convertToNodeSpaceAR(places[i]);
    return seq(
      appear(glow),
      meanwhile(on(glow, put({ opacity: 0 }), forever(seq(fadeIn(0.3), fadeOut(0.3))))),
      on(slot, moveBy(1, 0, 150), delay(0.1 * i), moveTo(0.2, x, y)),
      call(() => slot.moveInto(ring)),
    );
  });
  return all(...flights, on(beam, delay(1), fadeOut(0.5)));
}

/** A step: the ring whirls into a point, and the dragon bursts out of it. */
export const summon = (ring: Node, halo: Node, dragon: Node): Action =>
  seq(
    meanwhile(on(ring, forever(rotateBy(1, 360)))),
    on(ring, delay(0.8), scaleTo(0.3, 0)),
    sound(DRAGON_SOUND),
    meanwhile(on(halo, put(ring.position), all(scaleTo(0.4, 2), forever(rotateBy(6, 360))))),
    on(dragon, put(ring.position), scaleTo(0.4, 1).ease(backOut)),
  );
