/*
 * Lays out the level: five clumps of weeds in a row, the tools and the torch to their left, and
 * the neighbour to their right. The level class finds its nodes by their CC_ names, so these must
 * match its bound fields. Weeds and mower carry sensor colliders, and a touch between them reaches
 * the level as a message, while sickle and hoe hit by the overlap of their first child with a
 * weed's area.
 */
import { BoxCollider, RigidBody, ref, Skeleton, Sprite } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Prop,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { FireStick, Flame, LooseFire } from '@/level/kit/fire';
import { Weed } from './Weed';

/**
 * The x of each clump. They are numbered from 1 in this order, so the one at 160 is CC_nodeGrass3.
 */
const WEEDS = [-10, 75, 160, 245, 330];
/** Pixels from the middle of the root, around which a dug weed turns, up to the surface. */
const ROOT = 28;
const NEIGHBOUR_X = 425;
const TORCH_X = -105;
const STUMP_X = -205;

/**
 * The node sits 28 below the surface so that a dug weed can turn around its root, and the inner
 * node at y 28 lifts leaves, stalks and fire back to the surface. The collider follows suit: its
 * middle at 28 + 35 and its height of 70 make it span 0 to 70 above ground. The soil is a sibling,
 * not a child, so it stays put when the weed turns.
 */
const Clump = ({ number, x }: { number: number; x: number }) => (
  <>
    <node name={`CC_nodeSoil${number}`} x={x} y={GROUND_Y + 2} opacity={0}>
      <Sprite path="2d/map117/soil" />
    </node>
    <node name={`CC_nodeGrass${number}`} x={x} y={GROUND_Y - ROOT}>
      <RigidBody type="static" />
      <BoxCollider width={44} height={70} offsetY={ROOT + 35} sensor />
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
      <Weed soil={ref(`CC_nodeSoil${number}`)} />
      <Picture name="bottom" path="2d/map117/roots" y={ROOT} anchorY={1} active={false}>
        <AnswersTry />
      </Picture>
      <node y={ROOT}>
        <node name="top" width={76} height={84} anchorY={0}>
          <Picture path="2d/map117/leaves" anchorY={0} scaleX={number % 2 ? 1 : -1}>
            <Lively sway={4} period={1.8} />
          </Picture>
        </node>
        <Picture name="center" path="2d/map117/stalks" y={-4} anchorY={0} />
        <Picture name="gray" path="2d/map117/ash" y={-4} anchorY={0} active={false} />
        <Flame name="fire1" x={-14} y={0} scale={0.8} active={false} />
        <Flame name="fire2" x={14} y={0} active={false} />
        <node name="area" width={56} height={80} anchorY={0} />
      </node>
    </node>
  </>
);

/**
 * The node's width of 124 decides how far ahead of the hero the mower is held, while only the 70
 * wide collider cuts. Changing one does not change the other.
 */
const LawnMower = ({ x }: { x: number }) => (
  <node name="CC_nodeMachine" x={x} y={GROUND_Y} width={124} height={80} anchorY={0}>
    <RigidBody type="kinematic" />
    <BoxCollider width={70} height={30} offsetY={18} sensor />
    <node name="CC_nodeGCJSpine" x={18} scale={0.85}>
      <Skeleton path="skeleton/mower" animation="idle" />
    </node>
  </node>
);

/** Both are drawn upright and held at their origin. Their first child is what hits. */
const Sickle = () => (
  <node
    name="CC_nodeSickle"
    x={STUMP_X - 8}
    y={GROUND_Y + 46}
    width={80}
    height={90}
    anchorY={0.15}
    angle={-12}
  >
    <node name="CC_nodeSickleArea" width={50} height={70} anchorY={0} />
    <Picture path="2d/map117/sickle" x={12} y={-12} anchorY={0} />
  </node>
);

/**
 * It has no place of its own here, because the level hangs it in the neighbour's hand on loading.
 * The area must stay the first child.
 */
const Hoe = () => (
  <node name="CC_nodeHoe" width={76} height={130} anchorY={0.15}>
    <node name="CC_nodeHoeArea" y={10} width={50} height={55} anchorY={0} />
    <Picture path="2d/map117/hoe" x={14} y={-20} anchorY={0} />
  </node>
);

const Torch = () => (
  <node name="CC_nodeFire" x={TORCH_X} y={GROUND_Y} width={70} height={135} anchorY={0}>
    <Flame y={50} scale={0.75} active={false} />
    <Picture name="torch" path="2d/map117/torch" y={-4} anchorY={0} />
    <LooseFire />
  </node>
);

/**
 * CC_nodeTempParent comes after the hero so that the hoe, moved into it while dragged, is drawn in
 * front of him.
 */
export const map117 = (
  <Level name="map117" place="spring" mirrored entry={false} cat={false}>
    <Title text="春风吹又生" y={175} />
    <Ground name="CC_nodeGroud" />
    <Prop picture="2d/map117/shed" x={-400} />
    <Prop picture="2d/map117/stump" x={STUMP_X} />
    <node name="CC_nodeGrassParent">
      {WEEDS.map((x, i) => (
        <Clump number={i + 1} x={x} />
      ))}
    </node>
    <node name="CC_nodeTools">
      <LawnMower x={-320} />
      <Sickle />
      <Hoe />
    </node>
    <Torch />
    <node x={TORCH_X} y={GROUND_Y + 54} angle={-28} scale={0.85}>
      <FireStick x={0} y={0} />
    </node>
    <Figure name="CC_nodeNpc" who="neighbour" x={NEIGHBOUR_X} facesLeft />
    <SpeechBubble x={NEIGHBOUR_X - 30} y={6} text="帮忙清理一下 杂草" after={0.6} side="right" />
    <Hero x={-430} />
    <node name="CC_nodeTempParent" />
    <ActionButton name="CC_buttonSickle" icon="2d/map117/iconSickle" text="割草" />
    <ActionButton name="CC_buttonHoe" icon="2d/map117/iconHoe" text="锄地" />
    <LastWord line={'等等……\n那是我的萝卜！'} by={ref('CC_nodeNpc')} how={{ toThe: 'left' }} />
    <CardView at={ref('CC_nodeSoil3')} above={100} width={680} />
  </Level>
);
