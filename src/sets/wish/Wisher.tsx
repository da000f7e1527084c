import { BoxCollider, color, Label, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import type { Line } from '@/level/kit/speech/Line';
import { Retort } from '@/level/kit/speech/Retort';
import { Figure } from '@/level/kit/things/Figure';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { edges } from '@/shell/kit/pieces';
import { BarsTheWay } from './BarsTheWay';

/** A huge furball who lets nobody pass until he has what he wants. That lands on `CC_nodeMonsterP1`, his mouth. */
export const Wisher = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node name="CC_nodeMonster" x={x} y={GROUND_Y} width={180} height={190} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={150} height={2000} offsetY={1000} friction={0} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={2.2} facesLeft />
    <node name="CC_nodeMonsterP1" x={-22} y={90} />
    <BarsTheWay hero={ref('CC_nodeRole')} />
    {children}
  </node>
);

interface WishBubbleProps {
  x: number;
  /** His word for who pokes his words. */
  retort?: Line;
  children?: PrefabChild;
}

/** What he wants, to his left and unseen until the level pops it. Children stand right after the last word. */
export const WishBubble = ({ x, retort, children }: WishBubbleProps) => (
  <node name="CC_nodeBubble" x={x} y={55} width={410} height={84} scale={0}>
    <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
    <Picture name="tail" path="2d/ui/common/bubbleTail" x={212} angle={90} />
    <node name="CC_labelBubble" x={146} y={2} anchorX={1} color={color('#2b2340')}>
      <Label text="给我一个圆 的东西" fontSize={38} />
    </node>
    <node x={146}>{children}</node>
    <AnswersTry />
    {retort ? <Retort line={retort} by={ref('CC_nodeMonster')} /> : null}
  </node>
);
