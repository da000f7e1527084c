import { type PrefabChild, ScreenFixed, Sprite } from '@/engine';
import type { Move } from '@/level/bases/Controls';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { PadCopy } from './PadCopy';

const NAMES = { left: 'Left', right: 'Right', jump: 'Jump', down: 'Down' };

interface PadProps {
  move: Move;
  /** A thing of the level's world, which the camera leaves behind. */
  inWorld?: boolean;
  children?: PrefabChild;
}

/** One of the pads as a thing of the level, `CC_nodeTouchLeft` and so on, that it can move, hide, chain or break. */
export const Pad = ({ move, inWorld, children }: PadProps) => (
  <node name={`CC_nodeTouch${NAMES[move]}`} width={118} height={118} zIndex={inWorld ? 0 : 900}>
    {!inWorld && <ScreenFixed />}
    {!inWorld && <LeavesAtWin bAtOnce />}
    <PadCopy move={move} />
    <node name="face">
      <Sprite path={`2d/ui/common/pad${NAMES[move]}`} />
    </node>
    {children}
  </node>
);
