/*
 * Supplies the machinery of one level in two forms: components placed in the tree from the start,
 * and ready elements that are instantiated during play. Switch, spring and bomb each pair a
 * collider with a message component, whose ids map096 listens for. The heights exported here are
 * shared with the code that moves the parts, so that tree and tweens start from the same values.
 */
import { BoxCollider, CircleCollider, color, RigidBody, Skeleton, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, FlipBook, GROUND_Y, Picture } from '@/level/kit';

/** Heights of a switch's cap, and pixels by which the switch is let into the ground. */
export const CAP = { up: 10, down: 0 };
/**
 * Also subtracted in map096.update, which keeps the third switch on the lid; with two different
 * values that switch would jump at the first frame.
 */
export const LET_IN = 5;
/** Heights of a saucer, whose bomb hangs so far above its node. */
export const SAUCER = { waiting: 250, low: -100, bomb: 170 };

interface SwitchProps {
  /**
   * Use 1 to 3: map096 compares the touched node with nodeSwitch1 to nodeSwitch3 to choose the
   * lure.
   */
  number: number;
  x: number;
  tint: string;
  base?: string;
}

/**
 * The cap has to stay the first child node, because moveCap moves children[0]. Body and collider
 * sit on the outer node, so the node in a message is the switch itself.
 */
export const Switch = ({ number, x, tint, base = '2d/map096/switchBase' }: SwitchProps) => (
  <node
    name={`CC_nodeSwitch${number}`}
    x={x}
    y={GROUND_Y - LET_IN}
    width={64}
    height={27}
    anchorY={0}
  >
    <RigidBody type="static" />
    <BoxCollider width={44} height={27} offsetY={13.5} friction={0.6} />
    <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    <node name={`CC_nodeBtn${number}`} y={CAP.up} anchorY={0} color={color(tint)}>
      <Sprite path="2d/map096/cap" />
    </node>
    <Picture path={base} anchorY={0} />
    <AnswersTry />
  </node>
);

/**
 * Anchored at its foot, so that it grows upward when map096 stretches its height from 44 to 100.
 */
export const Spring = ({ x }: { x: number }) => (
  <Picture
    name="CC_nodeSpring"
    path="2d/game/common/spring"
    x={x}
    y={GROUND_Y - 3}
    width={64}
    height={44}
    anchorY={0}
  >
    <RigidBody type="static" />
    <BoxCollider width={36} height={40} offsetY={20} sensor />
    <GameBodyMsg msgId={GameMsgIds.map4} count={1} />
    <AnswersTry />
  </Picture>
);

/** Waits above the screen. */
export const Saucer = ({ number, x }: { number: number; x: number }) => (
  <node name={`CC_nodeFeidie${number}`} x={x} y={SAUCER.waiting}>
    <node name={`CC_nodeBoomPos${number}`} y={SAUCER.bomb} scale={0.7} zIndex={1}>
      <Sprite path="2d/game/common/bomb" />
    </node>
    <node y={SAUCER.bomb + 16} scale={0.8}>
      <Skeleton path="skeleton/ufo" animation="idle" />
    </node>
  </node>
);

/**
 * Takes the place of the load hanging under a saucer, hence the same picture at the same scale of
 * 0.7.
 */
export const bomb = (
  <node name="nodeBoomPrefab">
    <RigidBody gravityScale={3} />
    <CircleCollider radius={18} offsetY={-3} />
    <GameBodyMsg3 msgId={GameMsgIds.boxFall} />
    <Picture path="2d/game/common/bomb" scale={0.7} />
  </node>
);

/**
 * explode() sets only its x, so this y counts from the piece of ground it is added to. On the lid
 * it rises along with it.
 */
export const scorch = <Picture name="nodeBZ" path="2d/game/effect/scorch" y={-6} />;

/**
 * Brings no height of its own: CC_nodeBlockParent holds that, and playBlock moves only x.
 */
export const waterBlock = (
  <node name="nodeBlock">
    <FlipBook />
    <Picture name="nodeWater1" path="2d/map096/water1" />
    <Picture name="nodeWater2" path="2d/map096/water2" />
  </node>
);
