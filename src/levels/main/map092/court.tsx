import { BoxCollider, CircleCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { LetHeroPass, Picture } from '@/level/kit';

/** x from which he shoots, of the hoop's middle, and where the monster waits. */
export const SPOT = -215;
export const HOOP = 260;
export const PERCH = { x: 455, y: 58 };
/** y of the foot of the backboard's pole. */
export const BOARD = { raised: -200, lowered: -300 };
/** Pixels from there up to the rim, and from the rim's middle to its edge. */
const RIM = 270;
const OPENING = 44;

export const Ball = () => (
  <node name="nodeBall">
    <RigidBody gravityScale={3} angularDamping={1.5} bullet />
    <CircleCollider radius={18} restitution={0.55} friction={0.4} />
    <LetHeroPass />
    <Sprite path="2d/map092/ball" />
  </node>
);

/** Board and hoop on one pole, which slides into the floor. The finger takes it by its upper end. */
export const Basket = () => (
  <node
    name="CC_nodeLanBan"
    x={HOOP + 58}
    y={BOARD.lowered}
    width={170}
    height={180}
    anchorY={-1.1}
  >
    <RigidBody type="static" />
    <BoxCollider width={18} height={95} offsetY={RIM + 32} />
    <LetHeroPass />
    <Picture path="2d/map092/board" x={-11} y={RIM + 81} anchorX={0} anchorY={1} />
    <node name="nodeLanKuang" x={-58} y={RIM}>
      <RigidBody type="static" />
      <CircleCollider radius={3} offsetX={-OPENING} />
      <CircleCollider radius={3} offsetX={OPENING} />
      <LetHeroPass />
      <Picture path="2d/map092/hoop" x={2} y={5} anchorY={1} />
      <node name="nodeBallInTrigger" y={-32} width={50} height={8}>
        <RigidBody type="static" />
        <BoxCollider sensor />
        <GameBodyMsg3 msgId={GameMsgIds.map4} />
      </node>
    </node>
  </node>
);
