/*
 * Builds the scene after a win, in which one bee brings the hidden parcel and has a word with the
 * hero. The steps share the two nodes and the landing place, and the take-off must come before the
 * flight, since it sets where both start.
 */
import { all, call, fadeOut, meanwhile, moveTo, on, sineOut } from '@/engine';
import { Aside, lastWord, say, wobble } from '@/level/kit';
import { GameBee } from '@/stages/line/kit';
import type { map3050 } from './map3050';

/** The postman's way to where the parcel is put down, in pixels, his height above it, and seconds. */
const FLIGHT = { x: 280, y: 240, above: 78, seconds: 0.7 };
const BESIDE_THE_PARCEL = { at: { x: 30, y: 30 }, toThe: 'right' } as const;

/** Who can't get in sends himself by post. */
export class Parcel extends Aside {
  override atWin(level: map3050) {
    const [postman, ...others] = level
      .getComponentsInChildren(GameBee)
      .filter(({ node }) => node.activeInScene)
      .map(({ node }) => node);
    // With no active bee left there is nobody to carry the parcel: the scene has no steps and the
    // parcel stays hidden.
    if (!postman) return [];
    const { nodeParcel: parcel, nodeRole: hero } = level;
    // Read before the take-off moves the parcel away, so the flight still knows where to land.
    const { x, y } = parcel;
    const takeOff = () => {
      postman.moveInto(level);
      // The bee gives up its target first, so that its flight is left to the move below.
      postman.getComponent(GameBee)!.followTarget = null;
      postman.getComponent(GameBee)!.setAngle(180);
      // For a parcel at (130, -104) the bee starts at (410, 214) and the parcel at (410, 136).
      // Both then travel the same way in the same time, which keeps the gap of 78 between them.
      postman.setPosition(x + FLIGHT.x, y + FLIGHT.y + FLIGHT.above);
      parcel.setPosition(x + FLIGHT.x, y + FLIGHT.y);
      parcel.active = true;
    };
    return [
      ...others.map((bee) => meanwhile(on(bee, fadeOut(0.3)))),
      call(takeOff),
      all(
        on(postman, moveTo(FLIGHT.seconds, x, y + FLIGHT.above).ease(sineOut)),
        on(parcel, moveTo(FLIGHT.seconds, x, y).ease(sineOut)),
      ),
      say(postman, '您好，送快递的~', {
        onCard: true,
        hold: 1.2,
        at: { x: -24, y: -30 },
        toThe: 'left',
      }),
      say(hero, '放门口就行！', { onCard: true, hold: 1.2 }),
      call(() => wobble(parcel)),
      lastWord(parcel, '嗡嗡嗡……', BESIDE_THE_PARCEL),
    ];
  }
}
