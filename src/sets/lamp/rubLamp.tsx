import { all, destroySelf, fadeOut, instantiate, moveBy, type Node, scaleTo, seq } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { remark } from '@/level/kit/speech/remark';
import { Picture } from '@/level/kit/things/Picture';
import { wobble } from '@/level/motion/wobble';
import { onRub, STROKE } from '@/level/touch/gestures';
import { mgrSound } from '@/shell/sound/mgrSound';

const GENIE_SOUND = 142;
/** From the middle of the lamp's foot to its spout. */
const SPOUT = { x: -62, y: 64 };
/** From so many strokes on he was on his way out when the finger left. */
const NEARLY = 3;

/**
 * Rubbing a lamp calls its genie, whenever he `isInside`. With each stroke it smokes more, until the finger leaves it. A
 * tap only tickles him.
 */
export function rubLamp(lamp: Node, isInside: () => boolean, onCalled: () => void): void {
  let bCalled = false;
  let bRubbed = false;
  let strokes = 0;
  const call = () => {
    bCalled = true;
    mgrSound.play(GENIE_SOUND);
    onCalled();
  };
  const onStroke = (count: number) => {
    strokes = count;
    wobble(lamp);
    smoke(lamp, count);
  };
  onRub(lamp, call, { again: true, when: isInside, onStroke });
  registerTouchHandler(lamp, (event) => {
    if (event.name === 'began') {
      bCalled = bRubbed = false;
      strokes = 0;
    }
    // A rub may well end where it began, like a tap.
    bRubbed ||= Math.abs(event.getLocationX() - event.getStartLocation().x) > STROKE;
    if (event.name === 'began' || event.name === 'moved' || bCalled || !isInside()) return;
    wobble(lamp);
    if (strokes >= NEARLY) remark(lamp, '就差一点！\n手别松，接着擦！');
    else if (bRubbed) remark(lamp, '手指别松开，\n左右来回擦！');
    else remark(lamp, '别敲，要来回擦！', 0.8);
  });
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
