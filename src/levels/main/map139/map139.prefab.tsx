/*
 * Lays out the room of level 139: wardrobe, painting, ball and baseball on the left and in the
 * middle, the bed with quilt and girl on the right. Most things are named nodes for the level and
 * the scripted players to find. Several carry an answer to a finger, and `ref` lets somebody else
 * speak it, as the hero does for the quilt. `SecondLook` later replaces the girl's own answer, so
 * she has to keep her `Retort`.
 */
import { CircleCollider, RigidBody, ref, Skeleton } from '@/engine';
import {
  AnswersTry,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  LetHeroPass,
  Level,
  Lively,
  Picture,
  Placard,
  Retort,
  Title,
} from '@/level/kit';
import { BallShelf, Furniture } from '@/level/kit/rooms';
import { SecondLook } from './map139.aside';

/**
 * Used for the shelf and for the baseball, so that the ball stays on it when the place changes.
 */
const BASEBALL = { x: -90, y: 92 };

/** Two figures that move as one. Her daisy and the hem of her skirt don't quite fit into the furball. */
const Disguised = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeGirlRole" x={x} y={y} width={76} height={88} anchorY={0} scaleX={-1}>
    <AnswersTry />
    <Retort line="抱抱~" />
    <node name="spine">
      <Skeleton path="skeleton/girl" animation="idle" />
    </node>
    <node name="CC_nodeZhui" scaleX={1.02} scaleY={0.98}>
      <Skeleton path="skeleton/monster" animation="idle" />
    </node>
  </node>
);

/**
 * Anchored at the top, so both pictures hang down from y and the broken one appears exactly where
 * the whole one was.
 */
const Painting = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeBiHua" x={x} y={y} width={104} height={122} anchorY={1}>
    <Picture path="2d/map139/portrait" anchorY={1} />
    <Picture path="2d/map139/portraitBroken" anchorY={1} active={false} />
  </node>
);

/**
 * The baseball is a static body, which gravity doesn't move; its scale of 3 matters only once the
 * type of the body is changed. Heart and flash have zIndex 3 and 4, which puts them in front of
 * the ball with 1. The flash starts inactive.
 */
export const map139 = (
  <Level name="map139" place="indoor" mirrored entry={false} cat={false}>
    <Title text="找到小花" y={205} />
    <Ground />
    <Furniture name="CC_nodeGuiZi" kind="wardrobe" x={-275}>
      <Picture name="open" path="2d/map139/wardrobeOpen" y={96} active={false} />
    </Furniture>
    <Painting x={110} y={140} />
    <Placard text="勿碰" x={215} y={60} scale={0.8} angle={-4} />
    <BallShelf {...BASEBALL} />
    <Picture name="CC_nodeBangQiu" path="2d/game/room/baseball" {...BASEBALL}>
      <RigidBody type="static" gravityScale={3} />
      <CircleCollider radius={20} restitution={0.5} />
      <LetHeroPass />
    </Picture>
    <node name="CC_nodeBed" x={330} y={GROUND_Y} scaleX={-1}>
      <Furniture kind="bed" y={0} />
    </node>
    <Picture name="CC_nodeBeiZi" path="2d/map139/quilt" x={298} y={GROUND_Y + 62}>
      <AnswersTry />
      <Retort line={'这被子糙得\n能搓掉一层皮'} by={ref('CC_nodeRole')} />
    </Picture>
    <Picture name="CC_nodeBall" path="2d/map139/ball" x={-150} y={GROUND_Y + 31} zIndex={1}>
      <AnswersTry />
    </Picture>
    <Disguised x={385} y={GROUND_Y + 52} />
    <node name="CC_nodeXin" x={450} y={30} zIndex={3}>
      <node>
        <Picture path="2d/game/effect/heart" scale={1.7}>
          <AnswersTry />
        </Picture>
      </node>
    </node>
    <Hero x={-420} />
    <node name="CC_nodeFlash" zIndex={4} active={false}>
      <Picture path="2d/map139/flash">
        <Lively sway={20} breathe={0.1} period={0.4} />
      </Picture>
    </node>
    <SecondLook />
    <LastWord line={'不就没卸妆吗？\n你跑什么！'} by={ref('CC_nodeGirlRole')} />
  </Level>
);
