import { BoxCollider, color, Label, RigidBody, ref, Sprite } from '@/engine';
import { AnswersTry, BubblePanel, GROUND_Y, Lively, Picture, Retort } from '@/level/kit';
import { RollingNumber } from '@/level/kit/counter';
import { Toll } from './Toll';

/** Pixels below the ground at which it lurks. */
export const LURKING = 230;

/** Put it before the ground, out of which it rises. */
export const BanditTree = ({ x }: { x: number }) => (
  <node name="CC_nodeTree" x={x} y={GROUND_Y - LURKING} width={160} height={226} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={76} height={216} offsetY={108} friction={0} />
    <node>
      <Lively sway={1.5} breathe={0.012} period={1.6} />
      <Picture path="2d/map061/banditHand" x={-28} y={58} anchorX={0.92} anchorY={0.63}>
        <Lively sway={10} period={0.8} />
        <node name="CC_nodeTreeRedPacket" x={-66} y={10} scale={0.65}>
          <Sprite path="2d/game/newYear/redPacket" />
          <AnswersTry />
        </node>
      </Picture>
      <Picture path="2d/map061/banditTree" anchorY={0} />
      <Picture path="2d/map061/banditMouth" x={-6} y={56}>
        <Lively breathe={0.15} period={0.5} />
      </Picture>
    </node>
    <AnswersTry />
    <Retort line="钱都在天上呢" by={ref('CC_nodeRole')} />
  </node>
);

/** Tells what is still due. */
export const TollBubble = ({ x, y }: { x: number; y: number }) => (
  <BubblePanel name="CC_nodeBubbleTarget" x={x} y={y} width={190} height={72} tail={56} scale={0}>
    <Toll />
    <Picture path="2d/game/newYear/redPacket" x={-58} y={2} scale={0.65} angle={10} />
    <node name="labelRedPacketCount" x={24} y={2} color={color('#c93a45')}>
      <Label text="10000" fontSize={32} />
      <RollingNumber />
    </node>
  </BubblePanel>
);
