import type { Node } from '@/engine';
import { registerTouchHandler, Tools, unregisterTouchHandler } from '@/framework';
import { AnswersTry, GROUND_Y, Picture, Prop, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Ledge } from './Ledge';

/** From the level boom he just can't jump onto the wall. */
const HEIGHT = 122;
const LENGTH = 320;
/** Degrees: for each pixel of the finger, beyond which it stays up, and beyond which he would slide off. */
const TURN = { perPixel: 0.1, locks: -10, most: -20 };
const LOCK_SOUND = 190;

export const Barrier = ({ x }: { x: number }) => (
  <>
    <Prop picture="2d/map152/post" x={x} />
    <node name="boom" x={x} y={GROUND_Y + HEIGHT}>
      <node name="CC_nodeTiaoTiao" x={-LENGTH / 2} y={-15} width={LENGTH + 30} height={90}>
        <AnswersTry />
        <Picture path="2d/map152/boom" x={10} />
      </node>
      <Ledge x={-LENGTH / 2} width={LENGTH} />
    </node>
  </>
);

/** The boom can be pushed up, and once it is high enough it stays. */
export function makeLiftable(handle: Node): void {
  const boom = handle.parent!;
  registerTouchHandler(handle, (event) => {
    if (event.name === 'moved') {
      boom.angle = Tools.clampf(boom.angle - TURN.perPixel * event.getDeltaY(), TURN.most, 0);
    } else if (event.name !== 'began' && boom.angle < TURN.locks) {
      mgrSound.play(LOCK_SOUND);
      unregisterTouchHandler(handle);
    } else if (event.isClick()) wobble(handle);
  });
}
