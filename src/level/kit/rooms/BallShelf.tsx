import type { Node } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Picture } from '../things';

const CLICK_SOUND = 190;

/** A shelf on a single nail, whose clamp holds a ball; `x` and `y` are the middle of that ball. */
export const BallShelf = (at: { x: number; y: number }) => (
  <node name="CC_nodeShu" {...at} width={200} height={110} anchorY={0.65}>
    <Picture path="2d/game/room/ballShelf" y={-14} />
    <Picture path="2d/game/room/ballShelfOpen" y={-14} active={false} />
  </node>
);

export function openClamp({ children: [shut, open] }: Node): void {
  shut.active = false;
  open.active = true;
  mgrSound.play(CLICK_SOUND);
}
