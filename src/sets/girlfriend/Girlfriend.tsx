import { BoxCollider, type NodeProps, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { FURNITURE, Furniture } from '@/level/kit/rooms';
import { Figure } from '@/level/kit/things/Figure';
import { GROUND_Y } from '@/level/measures';

const SOFA = 0.8;
const SEAT = FURNITURE.sofa.top * SOFA;

interface GirlfriendProps {
  x: number;
  /** Without it she sits on the ground. */
  sofa?: boolean;
  /** What is fixed to the sofa. */
  onSofa?: PrefabChild;
  animation?: string;
  /** The box within which she notices the hero. */
  reach?: { width: number; height: number };
  msgId?: GameMsgIds;
  children?: PrefabChild;
}

/** 小花 sits and waits to be served. The level hears `msgId` whenever the hero comes to her. */
export const Girlfriend = ({
  x,
  sofa = true,
  onSofa,
  animation = 'shafa_idle',
  reach = { width: 110, height: 300 },
  msgId = GameMsgIds.map1,
  children,
}: GirlfriendProps) => (
  <node
    name="CC_nodeRoleGirl"
    x={x}
    y={GROUND_Y}
    width={sofa ? 170 : 70}
    height={sofa ? 88 + SEAT : 88}
    anchorY={0}
  >
    <RigidBody type="kinematic" />
    <BoxCollider {...reach} offsetY={reach.height / 2} sensor />
    <GameBodyMsg msgId={msgId} />
    {sofa && (
      <node name="CC_nodeSofa">
        <Furniture kind="sofa" y={0} scale={SOFA} />
        {onSofa}
      </node>
    )}
    <Figure name="CC_nodeRoleGirlSpine" who="girl" y={sofa ? SEAT : 0} animation={animation} />
    {children}
  </node>
);

/** A sign of love, for the level to let rise. */
export const Heart = ({ children, ...at }: NodeProps) => (
  <node name="CC_nodeHeart" {...at}>
    <Sprite path="2d/game/effect/heart" />
    {children}
  </node>
);
