import {
  type Action,
  BoxCollider,
  backIn,
  backInOut,
  type Node,
  on,
  RigidBody,
  Sprite,
  tweenTo,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Pixels of its height. */
const HEIGHT = { pressed: 30, out: 134, farthest: 140 };

interface SpringProps {
  name?: string;
  x: number;
  y?: number;
  msgId?: GameMsgIds;
}

/** Lies pressed on the ground and tells the level when the hero is on it. How far it throws him is the level's affair. */
export const Spring = ({
  name = 'CC_nodeSpring',
  x,
  y = GROUND_Y,
  msgId = GameMsgIds.map1,
}: SpringProps) => (
  <node name={name} x={x} y={y - 3} width={72} height={HEIGHT.pressed} anchorY={0}>
    <Sprite
      path="2d/game/common/spring"
      type="sliced"
      insets={{ left: 0, right: 0, top: 12, bottom: 7 }}
    />
    <RigidBody type="static" />
    <BoxCollider width={12} height={HEIGHT.pressed} offsetY={HEIGHT.pressed / 2} sensor />
    <GameBodyMsg msgId={msgId} />
    <AnswersTry />
  </node>
);

/** A step: it shoots out, quivers and lies down again. */
export const boing = (spring: Node): Action =>
  on(
    spring,
    tweenTo(0.2, { height: HEIGHT.out }).ease(backInOut),
    tweenTo(0.1, { height: HEIGHT.farthest }),
    tweenTo(0.1, { height: HEIGHT.out }),
    tweenTo(0.3, { height: HEIGHT.pressed }).ease(backIn),
  );
