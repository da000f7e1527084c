import { all, destroySelf, fadeOut, instantiate, moveBy, type Node, scaleTo, seq } from '@/engine';
import { remark } from '@/level/kit/speech/remark';
import { Picture } from '@/level/kit/things/Picture';
import { wobble } from '@/level/motion/wobble';
import { onRub } from '@/level/touch/gestures';
import { mgrSound } from '@/shell/sound/mgrSound';

const GENIE_SOUND = 142;
/** From the middle of the lamp's foot to its spout. */
const SPOUT = { x: -62, y: 64 };

/** Rubbing a lamp calls its genie, whenever he `isInside`. With each stroke it smokes more. */
export function rubLamp(lamp: Node, isInside: () => boolean, onCalled: () => void): void {
  const call = () => {
    mgrSound.play(GENIE_SOUND);
    onCalled();
  };
  const onStroke = (count: number) => {
    wobble(lamp);
    smoke(lamp, count);
  };
  const onMiss = () => remark(lamp, '从中间擦起，\n两边都痒！');
  onRub(lamp, call, { again: true, when: isInside, onStroke, onMiss });
}

/** A puff from its spout, the bigger the nearer he is. */
function smoke(lamp: Node, stroke: number): void {
  const size = 0.25 + 0.12 * stroke;
  const foot = -lamp.anchorY * lamp.height;
  const puff = lamp.addChild(
    instantiate(<Picture path="2d/game/effect/smoke1" x={SPOUT.x} y={foot + SPOUT.y} />),
  );
  puff.scale = size / 2;
  puff.runAction(seq(all(moveBy(0.8, -14, 60), scaleTo(0.8, size), fadeOut(0.8)), destroySelf()));
}
