import type { Node } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';
import { wobble } from '../motion/wobble';
import { remark } from '../speech/remark';
import { onRub, onTap } from '../touch/gestures';

const GENIE_SOUND = 142;

/** Rubbing a lamp calls its genie, whenever he `isInside`. A tap only tickles him. */
export function rubLamp(lamp: Node, isInside: () => boolean, onCalled: () => void): void {
  const call = () => {
    mgrSound.play(GENIE_SOUND);
    onCalled();
  };
  onRub(lamp, call, { again: true, when: isInside, onStroke: () => wobble(lamp) });
  onTap(lamp, () => {
    if (!isInside()) return;
    wobble(lamp);
    remark(lamp, '别敲，要来回擦！', 0.8);
  });
}
