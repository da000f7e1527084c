import type { Node } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { remark } from '@/level/kit/speech/remark';
import { wobble } from '@/level/motion/wobble';
import { onRub, STROKE } from '@/level/touch/gestures';
import { mgrSound } from '@/shell/sound/mgrSound';

const GENIE_SOUND = 142;

/** Rubbing a lamp calls its genie, whenever he `isInside`. A tap only tickles him, and so do strokes that stay on one side. */
export function rubLamp(lamp: Node, isInside: () => boolean, onCalled: () => void): void {
  let bCalled = false;
  let bRubbed = false;
  const call = () => {
    bCalled = true;
    mgrSound.play(GENIE_SOUND);
    onCalled();
  };
  onRub(lamp, call, { again: true, when: isInside, onStroke: () => wobble(lamp) });
  registerTouchHandler(lamp, (event) => {
    if (event.name === 'began') bCalled = bRubbed = false;
    // A rub may well end where it began, like a tap.
    bRubbed ||= Math.abs(event.getLocationX() - event.getStartLocation().x) > STROKE;
    if (event.name === 'began' || event.name === 'moved' || bCalled || !isInside()) return;
    wobble(lamp);
    if (bRubbed) remark(lamp, '从中间往两边，多擦几下！');
    else remark(lamp, '别敲，要来回擦！', 0.8);
  });
}
