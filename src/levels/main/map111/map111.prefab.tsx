/*
 * Lays out the living room that the level class map111 runs: rubbish, sofa, box, furball, bucket
 * and mop, and the score on top. The class reaches the nodes by name, and the numbered ones by
 * position, so CC_nodeRubbish4 is index 3 there and shares that index with its sparkle CC_nodeXX4.
 * Nodes that start with active={false} wait until a step of the level brings them out.
 */
import { BoxCollider, color, RigidBody, ref, ScreenFixed, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  CameraFollow,
  CardView,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  OnBone,
  Picture,
  Prop,
  Retort,
  Walls,
} from '@/level/kit';
import { Tally } from '@/level/kit/counter';
import { Furniture } from '@/level/kit/rooms';

const END = 800;
/**
 * Shared by the furball, the mud under him, the wiped floor and the water, which have to line up
 * when he is washed.
 */
const MONSTER_X = 690;
/** Where each piece of rubbish lies: under the sofa, two in the open, under the furball, and out of the box. */
const RUBBISH_X = [-52, -185, 328, MONSTER_X, 555];
/** Pixels above the furball's feet up to which a bucket let go is meant for him. */
const POURED_FROM = 290;
const GRIME = color('#b9a27a');

const Stink = (at: { x?: number; y: number }) => (
  <Picture path="2d/map111/stink" {...at}>
    <Flicker every={0.35} />
  </Picture>
);

/**
 * n counts from 1, so piece 5 lies at RUBBISH_X[4], which is 555. Piece 4 is the mud: it lies 6 px
 * lower than the others and has no stink of its own.
 */
const Rubbish = ({ n }: { n: number }) => (
  <Prop
    name={`CC_nodeRubbish${n}`}
    picture={`2d/map111/rubbish${n}`}
    x={RUBBISH_X[n - 1]}
    y={GROUND_Y - (n === 4 ? 10 : 4)}
  >
    {n !== 4 && <Stink x={n === 1 ? -30 : 0} y={74} />}
  </Prop>
);

/** Its origin is where he grips it. */
const Mop = ({ x }: { x: number }) => (
  <Picture name="CC_nodeTB" path="2d/map111/mop" x={x} y={GROUND_Y + 33} anchorY={0.28} angle={-8}>
    <RigidBody type="static" />
    <BoxCollider width={30} height={120} offsetY={16} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <AnswersTry />
  </Picture>
);

/**
 * The outer node is the target for the bucket, from his feet up to POURED_FROM. Inside are two
 * looks at the same spot: the dirty one shows first, and the clean, dancing one stays hidden until
 * the wash swaps them.
 */
const Monster = () => (
  <node
    name="CC_nodeRoleMonster"
    x={MONSTER_X}
    y={GROUND_Y}
    width={90}
    height={POURED_FROM}
    anchorY={0}
  >
    <Figure
      name="CC_nodeRoleMonsterSpine2"
      who="monster"
      y={0}
      animation="dance"
      facesLeft
      active={false}
    >
      <Picture path="2d/map111/bow" x={10} y={22}>
        <OnBone bone="hang01" />
      </Picture>
      <Picture path="2d/map111/sparkles" x={-34} y={92} scale={0.7}>
        <Lively breathe={0.12} period={0.6} />
      </Picture>
    </Figure>
    <node
      name="CC_nodeRoleMonsterSpine1"
      scaleX={-1}
      width={80}
      height={88}
      anchorY={0}
      color={GRIME}
    >
      <Skeleton path="skeleton/monster" animation="idle" />
      <AnswersTry />
      <Retort line="我三年没洗澡啦" />
      <Picture path="2d/map111/mud" y={48}>
        <OnBone bone="hang01" />
      </Picture>
      <Stink x={-30} y={108} />
      <Stink x={34} y={100} />
    </node>
  </node>
);

/**
 * Some values here must agree with map111.ts: the sofa starts at x 40, the left end of its slide,
 * and the bucket at y -100, the height it falls back to. The node "smell" is looked up by that
 * name when the box is opened. The water is flipped by its negative scaleY.
 */
export const map111 = (
  <Level name="map111" title="大扫除" place="livingRoom" scrolls open>
    <Walls start={-512} end={END} />
    <CameraFollow max={320} />
    <Ground to={1400} />
    <Furniture kind="housePlant" x={792} />
    <Picture
      name="CC_nodeRubbishSprite"
      path="2d/map111/wiped"
      x={MONSTER_X}
      y={GROUND_Y + 2}
      active={false}
    />
    {[1, 2, 3, 4].map((n) => (
      <Rubbish n={n} />
    ))}
    <Furniture name="CC_nodeSofa" kind="sofa" x={40} />
    <Prop name="CC_nodeBox" picture="2d/map111/box" x={434}>
      <Picture name="CC_nodeBoxOpen" path="2d/map111/boxFlaps" y={84} active={false} />
      <node name="smell">
        <Stink x={24} y={96} />
      </node>
    </Prop>
    <Rubbish n={5} />
    <Monster />
    <node name="CC_nodePQ" x={MONSTER_X} y={100} scaleX={0.9} scaleY={-0.92} active={false}>
      <Skeleton path="skeleton/geyser" />
    </node>
    <Picture name="CC_nodeTong" path="2d/map111/bucket" x={242} y={-100} anchorY={0.29}>
      <AnswersTry />
    </Picture>
    <Mop x={-285} />
    <LastWord
      line={'满分！那……\n谁洗拖把？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -40, y: 64 }, toThe: 'left' }}
    />
    <Hero x={-385} />
    {RUBBISH_X.map((x, i) => (
      <Picture
        name={`CC_nodeXX${i + 1}`}
        path="2d/map111/sparkles"
        x={x}
        y={GROUND_Y + 36}
        active={false}
      >
        <Lively breathe={0.15} period={0.4} />
      </Picture>
    ))}
    <Tally label="CC_labelClean" icon="2d/map111/broom" unit="分" y={240}>
      <ScreenFixed />
    </Tally>
    <ActionButton name="CC_buttonClean" icon="2d/map111/iconMop" text="打扫" />
    <CardView above={90} width={660} />
  </Level>
);
