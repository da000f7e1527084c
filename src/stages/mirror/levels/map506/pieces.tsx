import {
  BoxCollider,
  CircleCollider,
  color,
  Label,
  type PrefabChild,
  RigidBody,
  Skeleton,
  Sprite,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GamePassword1 } from '@/level/components/GamePassword1';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, BumpHop, GROUND_Y, Look, Picture, SIZE } from '@/level/kit';

/** Above every jump. */
const TILE_Y = 185;
const TAG_EDGE = color('#5b3aa6');

/** A block for the `place`-th digit. It gives no coins: its digit lies on a child that nobody touches. */
export const Tile = ({
  place,
  x,
  digit,
  children,
}: {
  place: number;
  x: number;
  digit: number;
  children?: PrefabChild;
}) => (
  <node
    name={`CC_nodePassword${place}`}
    x={x}
    y={TILE_Y}
    width={SIZE}
    height={SIZE}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider />
    <Look name="spr1" picture="bumpBlock" shown />
    <Look name="spr2" picture="bumpBlockEmpty" shown={false} />
    <BumpHop />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <AnswersTry />
    <node name={`digit${place}`} x={-26} y={28}>
      <GamePassword1 targetNum={digit} />
      <Label text={'ABCD'[place - 1]} fontSize={26} outlineWidth={3} outlineColor={TAG_EDGE} />
    </node>
    {children}
  </node>
);

/** Whoever it is made of runs the hero down. */
export const Runner = ({
  name,
  height,
  children,
}: {
  name: string;
  height: number;
  children: PrefabChild;
}) => (
  <node name={name} width={44} height={height} anchorY={0} active={false}>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
    {children}
  </node>
);

/** A flying saucer with a bomb in its glass ball. */
export const Saucer = ({ number, x }: { number: number; x: number }) => (
  <node name={`CC_nodeFeidie${number}`} x={x} y={250} scale={0.8}>
    <node name={`CC_nodeBoomPos${number}`} y={-20} scale={0.9} zIndex={1}>
      <Sprite path="2d/game/common/bomb" />
    </node>
    <node>
      <Skeleton path="skeleton/ufo" animation="idle" />
    </node>
  </node>
);

/** What is copied for each bomb, and for what it leaves. */
export const BombTemplates = () => (
  <node name="templates">
    <node name="CC_nodeBoomPrefab" width={46} height={46} active={false}>
      <RigidBody gravityScale={2} />
      <CircleCollider radius={18} sensor />
      <Sprite path="2d/game/common/bomb" />
      <GameBodyMsg3 msgId={GameMsgIds.boxFall} />
    </node>
    <Picture name="CC_nodeBZ" path="2d/game/effect/scorch" y={GROUND_Y - 4} active={false} />
  </node>
);
