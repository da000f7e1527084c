import { BoxCollider, CircleCollider, Label, RigidBody, ref, Sprite } from '@/engine';
import {
  AnswersTry,
  Cat,
  ExitDoor,
  Figure,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { FireButton } from '@/sets/guns';
import { INK } from '@/shell/kit/pieces';
import { Plungerhead } from './map087.aside';
import { CLEAR_OF_THE_BALLOONS, TAUNT } from './Stowaway';

/** Height of the shooting stand, and where it ends. */
const STAND = { y: 6, to: -200 };
const GUN = { x: -272, y: 62 };

/** All within the gun's swing, and none in the shadow of the monster's. */
const BALLOONS = [
  { x: 40, y: 150, look: 'Red' },
  { x: 130, y: 200, look: 'Yellow' },
  { x: 220, y: 165, look: 'Blue' },
  { x: 305, y: 152, look: 'Green' },
  { x: 50, y: -25, look: 'Green' },
  { x: 150, y: -28, look: 'Red' },
  { x: 312, y: -35, look: 'Yellow' },
];

const Balloon = ({ x, y, look, index }: (typeof BALLOONS)[number] & { index: number }) => (
  <node name="qiqiu" x={x} y={y} width={60} height={66}>
    <RigidBody type="kinematic" />
    <CircleCollider radius={30} sensor />
    <Lively bob={10} period={2} phase={-0.1 * index} />
    <AnswersTry />
    <Retort line="手指戳不破！" by={ref('CC_nodeRole')} />
    <Picture path="2d/map087/ribbon" y={-58} />
    <Picture path={`2d/game/common/balloon${look}`} y={-6} />
  </node>
);

const MonsterBalloon = () => (
  <node name="CC_nodeMonster" x={160} y={72} width={104} height={110}>
    <RigidBody type="static" />
    <CircleCollider radius={42} sensor />
    <AnswersTry />
    <Retort line={TAUNT} by={ref('CC_nodeMonsterFace')} how={CLEAR_OF_THE_BALLOONS} />
    <node name="CC_nodeMonsterFace" y={-38}>
      <Figure who="monster" y={0} scale={0.9} facesLeft />
    </node>
    <Picture path="2d/map087/bigBalloon" y={-8} />
  </node>
);

/** Turned by a quarter, his head lies in the cup of the shot that pulls him. */
const Monster = () => (
  <node name="CC_nodeRoleMonster" active={false}>
    <RigidBody gravityScale={3} fixedRotation enabled={false} />
    <BoxCollider width={50} height={84} offsetX={30} />
    <LetHeroPass />
    <node name="CC_nodeRoleMonsterSpine" angle={90}>
      <Figure name="monster" who="monster" x={30} y={-42} animation="jingxia" facesLeft />
    </node>
  </node>
);

export const map087 = (
  <Level name="map087" place="spring" cat={false}>
    <Title text="打完气球再回家" x={-120} y={236} fontSize={46} />
    <Prop picture="2d/map087/tent" x={-60} retort={'看马戏？\n先把气球打完'} />
    <node name="CC_nodeQiQiu">
      {BALLOONS.map((balloon, index) => (
        <Balloon {...balloon} index={index} />
      ))}
      <MonsterBalloon />
    </node>
    <ExitDoor x={430} />
    <Cat x={232} />
    <node name="CC_nodeBulletParent" />
    <node name="stand" x={STAND.to} y={STAND.y} width={840} height={130} anchorX={1} anchorY={1}>
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <Sprite path="2d/map087/stand" />
      <node name="CC_labelLeft" x={-130} y={-82} color={INK}>
        <Label fontSize={30} />
      </node>
    </node>
    <Ground />
    <Monster />
    <Prop name="CC_nodeSeat" picture="2d/map087/stool" x={-340} y={STAND.y + 3} />
    <Prop picture="2d/map087/tripod" x={GUN.x} y={STAND.y + 3} />
    <Picture name="CC_nodeGun" path="2d/map087/cannon" {...GUN} anchorX={0.32}>
      <AnswersTry />
      <node name="CC_nodeGunFirePos" x={90} />
      <Picture name="CC_nodeSight" path="2d/map087/sight" x={120} anchorX={0} active={false} />
    </Picture>
    <FireButton replacesJump />
    <Plungerhead />
    <Hero x={-420} y={STAND.y} />
  </Level>
);
