import { Mask, type PrefabChild, ProgressBar, ref, Sprite } from '@/engine';
import { SpeechFrame, Title } from '@/level/kit';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { edges } from '@/shell/kit/pieces';
import { AnswersInBoth } from './AnswersInBoth';
import { GameTouchEff } from './GameTouchEff';
import { Pic } from './Pic';

/** Which picture: the left or the right one. */
export type Copy = 1 | 2;

/** (0, 0) of a scene is its middle. */
export const PICTURE = { width: 490, height: 460 };
/** Middle of the right picture. */
const PLACE = { x: 256, y: -32 };
const RIM = 9;
/** Title and slots: their height, and their room between the stage's number and where the hint at the tips pops up. */
const BAR = { y: 243, left: -348, right: 136 };
/** From one slot to the next. */
const PITCH = 56;
const startOfSlots = (count: number) => BAR.right - count * PITCH;

const Picture = ({ n, children }: { n: Copy; children: PrefabChild }) => (
  <node x={n === 1 ? -PLACE.x : PLACE.x} y={PLACE.y}>
    <node name={`CC_nodeCanvas${n}`} {...PICTURE}>
      <Mask />
      <SpeechFrame />
      {children}
    </node>
    <node width={PICTURE.width + 2 * RIM} height={PICTURE.height + 2 * RIM}>
      <Sprite path="2d/game/differences/frame" type="sliced" insets={edges(30)} />
    </node>
  </node>
);

const Slots = ({ count }: { count: number }) => (
  <node name="CC_nodeProgrem" x={startOfSlots(count) + (count * PITCH) / 2} y={BAR.y}>
    <LeavesAtWin />
    {Array.from({ length: count }, (_, i) => (
      // The last one is lit first, and stands at the left.
      <Pic path="2d/game/differences/slot" x={((count - 1) / 2 - i) * PITCH}>
        <Pic path="2d/game/differences/slotLit" active={false} />
      </Pic>
    ))}
  </node>
);

interface TwoPicturesProps {
  name: string;
  title: string;
  /** How many differences there are. */
  finds: number;
  /** Is placed twice, so all is alike that doesn't ask for `n`. */
  scene: (n: Copy) => PrefabChild;
}

/** The whole prefab of a level: two framed pictures, and behind them what catches the wrong taps. */
export const TwoPictures = ({ name, title, finds, scene }: TwoPicturesProps) => (
  <node name={name}>
    <Title
      name="CC_labelTip"
      text={title}
      x={(BAR.left + startOfSlots(finds)) / 2}
      y={BAR.y}
      fontSize={44}
    />
    <Slots count={finds} />
    <node name="catcher" y={PLACE.y} width={2 * PLACE.x + PICTURE.width} height={PICTURE.height}>
      <GameTouchEff nodeEff={ref('CC_nodeNo')} />
      <AnswersInBoth apart={2 * PLACE.x} />
    </node>
    <Picture n={1}>{scene(1)}</Picture>
    <Picture n={2}>{scene(2)}</Picture>
    <Pic name="CC_nodeNo" path="2d/ui/common/cross" scale={1.2} active={false} />
    <node name="CC_nodeCircle" width={108} height={108} active={false}>
      <Sprite path="2d/game/differences/ring" type="filled" fillType="radial" fillStart={0.25} />
      <ProgressBar reverse />
    </node>
  </node>
);
