/*
 * Builds a farm that scrolls: the girl at the left, three vines with two bunches each, then
 * fences, a scarecrow and barrels up to the sign at the end. Hive, swarm, scent and both clouds of
 * dust start inactive and are shown by the level's code when their moment comes. That code and the
 * scripted plays find the nodes by their `CC_` names. Later siblings are drawn over earlier ones,
 * so the order inside the level matters.
 */
import { BoxCollider, Label, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  CameraFollow,
  CardView,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  Sign,
  StaysInSight,
  Title,
  Walls,
} from '@/level/kit';
import { Girlfriend, Heart } from '@/sets/girlfriend';
import { Spot, Ware } from '@/sets/shop';
import { edges, INK } from '@/shell/kit/pieces';
import { HungryGirl } from './map116.aside';

const END = 1280;
const GIRL_X = -380;

const Bee = ({ x = 0, y = 0, bob = 8, period = 0.7 }) => (
  <Picture path="2d/map116/bee" x={x} y={y}>
    <Lively bob={bob} period={period} />
  </Picture>
);

/**
 * Vine 2 at x 230 gives CC_nodeShopPos21 at 172 and CC_nodeShopPos22 at 288. The level looks its
 * spots up by these names, so another vine also needs its two numbers in `SPOTS`.
 */
const Vine = ({ number, x }: { number: number; x: number }) => (
  <Prop picture="2d/map116/vine" x={x}>
    {[-58, 58].map((side, i) => (
      <Spot name={`CC_nodeShopPos${number}${i + 1}`} x={side} y={90} width={116}>
        <Ware name="grapes" picture="2d/map116/grapes" />
      </Spot>
    ))}
  </Prop>
);

/** How many bunches she still wants. */
const Wish = () => (
  <node name="CC_nodeBubble" x={14} y={104}>
    <node x={22} y={62} width={136} height={80}>
      <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
      <StaysInSight />
      <Picture path="2d/map116/grapes" x={-26} y={2} scale={0.75}>
        <AnswersTry />
      </Picture>
      <node name="CC_labelWord" x={26} y={2} color={INK}>
        <Label text="3" fontSize={44} />
      </node>
    </node>
    <Picture path="2d/ui/common/bubbleTail" x={8} y={15} />
  </node>
);

/** The level puts it into her hand. One bee can't keep away from it. */
const Flower = () => (
  <node name="CC_nodeFlower" width={84} height={135} anchorY={0}>
    <Picture path="2d/map116/flower" anchorY={0}>
      <Lively sway={4} />
    </Picture>
    <node x={-6} y={100} scaleX={-0.75} scaleY={0.75}>
      <Bee x={14} />
    </node>
  </node>
);

/**
 * The node has a size of its own, 60 by 200, because the level tests whether the swarm overlaps
 * it. The puffs start at opacity 0 and fade in by turns.
 */
const Scent = () => (
  <node name="CC_nodeFlower1" y={GROUND_Y} width={60} height={200} anchorY={0} active={false}>
    {[1, 2].map((i) => (
      <Picture name={`CC_nodeFlower1${i}`} path="2d/map116/scent" y={84} opacity={0} />
    ))}
  </node>
);

/**
 * Its `active` doubles as the mark that the hive is down, so switching it on early would keep it
 * from ever falling. The drop begins at y 40; the x is set at the fall.
 */
const Hive = () => (
  <Picture name="CC_nodeMF1" path="2d/map116/hive" y={40} anchorY={0} active={false}>
    {[3, 4, 5].map((period, i) => (
      <Bee x={40 * (i - 1)} y={84} bob={15} period={period} />
    ))}
  </Picture>
);

const SWARM = [
  [-34, 4],
  [-14, 30],
  [-10, -22],
  [4, 4],
  [22, 32],
  [28, -24],
  [40, 4],
];

/**
 * Touching the sensor sends the message on which the level has him stung. The bees bob with
 * periods from 0.4 to 0.7 s and so don't move in step. The heart is a hidden template, cloned for
 * each one that rises.
 */
const Swarm = () => (
  <node name="CC_nodeMF2" y={GROUND_Y + 120} width={70} height={90} active={false}>
    <RigidBody type="kinematic" />
    <BoxCollider width={60} height={400} sensor />
    <GameBodyMsg msgId={GameMsgIds.map3} />
    {SWARM.map(([x, y], i) => (
      <Bee x={x} y={y - 10} period={0.4 + 0.05 * i} />
    ))}
    <node x={-60}>
      <Heart active={false} />
    </node>
  </node>
);

/**
 * It has no x, because the level moves it to the hero before it appears.
 */
const Dust = ({ name, y, scale }: { name: string; y: number; scale: number }) => (
  <node name={name} y={y} scale={scale} opacity={215} active={false}>
    <Picture path="2d/game/effect/smoke1">
      <Flicker every={0.1} />
    </Picture>
  </node>
);

/**
 * The swarm comes after the hero and so flies in front of him. The flower's bed is the layer to
 * which the flower returns once it is pulled out of her hand.
 */
export const map116 = (
  <Level name="map116" place="farm" open entry={false} cat={false}>
    <Title text="摘下葡萄送给你" y={180} />
    <CameraFollow end={END} />
    <Walls end={END} />
    <Ground to={END + 200} />
    {[-40, 230, 500].map((x, i) => (
      <Vine number={i + 1} x={x} />
    ))}
    {[742, 870, 998, 1126, 1254].map((x) => (
      <Prop picture="fence" x={x} />
    ))}
    <Prop picture="2d/map116/scarecrow" x={830}>
      <Retort line={'我只管麻雀，\n不管蜜蜂'} />
    </Prop>
    <Prop picture="barrel" x={1000} />
    <Prop picture="barrel" x={1062} />
    <Sign x={1200} text="到头啦" />
    <Prop picture="2d/map116/blanket" x={GIRL_X + 10} y={GROUND_Y - 8} />
    {/* Behind her: she shall not lose sight of what she wants, nor he his face to the bees. */}
    <Scent />
    <node name="flowerBed">
      <Flower />
    </node>
    <Girlfriend x={GIRL_X} sofa={false}>
      <Wish />
    </Girlfriend>
    <Hive />
    <HungryGirl />
    <Hero x={-170} />
    <Dust name="CC_nodeYan" y={20} scale={1.1} />
    <Dust name="CC_nodeYanDD" y={GROUND_Y + 50} scale={1.8} />
    <Swarm />
    <ActionButton name="CC_buttonPick" text="采摘" />
    <CardView above={100} />
  </Level>
);
