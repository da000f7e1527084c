import { type PrefabChild, ScreenFixed } from '@/engine';
import type { Move } from '@/level/bases/Controls';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { Picture } from '../things/Picture';
import { PadCopy } from './PadCopy';

const NAMES = { left: 'Left', right: 'Right', jump: 'Jump', down: 'Down' };

interface PadProps {
  move: Move;
  children?: PrefabChild;
}

/** One of the pads as a thing of the level, `CC_nodeTouchLeft` and so on, that it can move, hide, chain or break. */
export const Pad = ({ move, children }: PadProps) => (
  <node name={`CC_nodeTouch${NAMES[move]}`} width={118} height={118} zIndex={900}>
    <ScreenFixed />
    <LeavesAtWin bAtOnce />
    <PadCopy move={move} />
    <Picture name="face" path={`2d/ui/common/pad${NAMES[move]}`} />
    {children}
  </node>
);
