import { type PrefabChild, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import { BumpBlock } from '@/level/kit/blocks/BumpBlock';
import { GroundShadow } from '@/level/kit/ground/GroundShadow';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Wheel } from './Wheel';

const RADIUS = 132;
/** Height of its middle above the ground. */
const AXLE = 158;
/** Between the middles of the wheel and of its block. */
const REACH = 246;

interface LuckyWheelProps {
  x: number;
  /** What there is to win: the pictures on the wheel. */
  children?: PrefabChild;
}

/**
 * A wheel of fortune on its stand. The finger turns its hand, `CC_nodeWheelHand`; the block at the end of the lever
 * sends `map2` when it is bumped. Its `Wheel` does the spinning, for levels on `WheelLevel` all by itself.
 */
export const LuckyWheel = ({ x, children }: LuckyWheelProps) => (
  <node name="luckyWheel" x={x} y={GROUND_Y + AXLE}>
    <node y={-AXLE - 4} width={250} height={158} anchorY={0}>
      <Sprite path="2d/game/wheel/wheelStand" sizeMode="custom" />
      <AnswersTry />
    </node>
    <node name="CC_nodeWheelTrigger" x={6 - RADIUS} y={-4} width={96} height={24} anchorX={1}>
      <Sprite
        path="2d/game/wheel/lever"
        type="sliced"
        insets={{ left: 68, right: 14, top: 0, bottom: 0 }}
      />
    </node>
    <node name="CC_nodeWheel" width={2 * RADIUS} height={2 * RADIUS}>
      <Sprite path="2d/game/wheel/wheel" sizeMode="custom" />
      <Wheel />
      {children}
    </node>
    <node name="CC_nodeWheelHand">
      <node width={40} height={136} anchorY={0.187}>
        <Sprite path="2d/game/wheel/wheelHand" sizeMode="custom" />
        <Lively sway={4} period={1.6} />
        <AnswersTry />
      </node>
    </node>
    <node name="CC_nodeWheelPoint" width={2 * RADIUS} height={2 * RADIUS} />
    <BumpBlock name="CC_nodeWheelTriggerBox" x={-REACH} y={0} msgId={GameMsgIds.map2}>
      <GroundShadow />
    </BumpBlock>
  </node>
);
