import { BoxCollider, Label, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GameHero } from '@/level/hero/GameHero';
import { AnswersTry, Figure, HeroBody, LastWord, Retort } from '@/level/kit';
import { Wheel } from '@/sets/wheel';
import { edges, INK } from '@/shell/kit/pieces';
import { Bounds, type Copy, heroName, Pic, TwoPictures } from '@/stages/differences/kit';

const FLOOR = -180;
const AXLE = { x: 40, y: -36 };
const WHEEL = { width: 196, height: 196 };
const BOX = { x: -150, y: -14 };
/** The first hangs over the hero. */
const CRATES = [
  { x: -204, y: 136 },
  { x: -78, y: 118 },
  { x: 132, y: 118 },
];

const Stand = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeWheelRoot${n}`} {...AXLE} width={130} height={148} anchorY={1}>
    <node y={FLOOR - AXLE.y - 6} width={170} height={140} anchorY={0}>
      <Sprite path="2d/game/wheel/wheelStand" />
    </node>
    <node name={`CC_nodeWheelPoint${n}`} {...WHEEL} />
    <node name={`CC_nodeWheel${n}`}>
      <Wheel />
      <Pic name="good" path="2d/map2006/wheel" {...WHEEL} />
      <Pic name="bad" path="2d/map2006/wheelBroken" {...WHEEL} active={false} />
      <Pic name={`CC_nodeWheelItemKey${n}`} path="2d/ui/map/b02" y={62} scale={0.75} />
      <Pic name={`CC_nodeGiftBox${n}`} path="2d/map2006/gift" y={-54} scale={1.25}>
        <Pic path="2d/map2006/giftHollow" y={-7} scale={0.88} />
      </Pic>
      {/* Up to the axle: who grips its question mark doesn't mean the hand. */}
      <node name={`CC_nodeWheelItemGift${n}`} y={-54} width={92} height={92}>
        {/* It hangs by its top once it is loose. */}
        <Pic name="mark" path="2d/map2006/mark" y={11} anchorY={0.85} scale={1.1} />
      </node>
    </node>
    <node name={`CC_nodeWheelHand${n}`}>
      <Pic path="2d/game/wheel/wheelHand" width={24} height={68} anchorY={0.187} />
    </node>
  </node>
);

/** Its question mark is missing, and the gift on the wheel has one. */
const TriggerBox = ({ n }: { n: Copy }) => (
  <node
    name={`CC_nodeWheelTriggerBox${n}`}
    {...BOX}
    width={58}
    height={58}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider />
    <GameBodyMsgBottom msgId={GameMsgIds.map2} />
    <Pic path="2d/map2006/block" />
    <Pic name="hollow" path="2d/map2006/hollow" />
  </node>
);

const Bubble = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeBubble${n}`} x={196} y={-88} scale={0}>
    <node x={-36} y={50} width={156} height={62}>
      <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
      <node y={2} color={INK}>
        <Label text="别作弊！" fontSize={28} />
      </node>
    </node>
    <Pic path="2d/ui/common/bubbleTail" x={-6} y={12} scaleX={-1} />
  </node>
);

const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2006/booth" />
    <Bounds n={n} ground={`CC_nodeGroud${n}`} y={FLOOR} />
    <Pic path="2d/map2006/lantern1" x={204} y={196} anchorY={1} scale={0.8} sway={4} />
    <node name={`CC_nodeProp${n}`} x={24} y={136} width={76} height={90}>
      <Pic path={`2d/map2006/lantern${n}`} y={60} anchorY={1} sway={4} />
    </node>
    <Pic name={`CC_nodeWheelTrigger${n}`} path="2d/game/wheel/lever" x={-86} y={BOX.y - 4} />
    <Stand n={n} />
    <node name={`CC_nodeCha${n}`} x={BOX.x} y={BOX.y + 22} width={56} height={56} active={false}>
      <Pic path={`2d/map2006/cutlery${n}`} />
    </node>
    <TriggerBox n={n} />
    <Figure name={`CC_nodeKeeper${n}`} who="merchant" x={196} y={FLOOR} scale={0.95} facesLeft>
      <Retort line={'我是老板，\n不是奖品！'} />
      <LastWord line={'奖品归你，\n转盘你赔！'} how={{ toThe: 'left' }} />
    </Figure>
    <Pic
      name={`CC_nodeBangZi${n}`}
      path="2d/map2006/stick"
      x={156}
      y={-146}
      angle={14}
      says="专治作弊的"
      by={ref(`CC_nodeKeeper${n}`)}
    />
    <HeroBody name={heroName(n)} x={BOX.x} y={FLOOR}>
      <GameHero />
      <AnswersTry />
      <Retort line={'我只管跳，\n你管点'} />
    </HeroBody>
    {CRATES.map((place, i) => (
      <node name={`CC_nodeBox${n}_${i + 1}`} {...place} width={56} height={56}>
        <Pic name="rope" path="2d/map2006/rope" y={20} stands />
        <Pic path="2d/map2006/crate" says={['锁着，要钥匙', '两边装的\n都一样']} />
      </node>
    ))}
    <node name={`CC_nodeItems${n}`} y={FLOOR + 90} />
    <Pic name={`CC_nodeWenHao${n}`} path="2d/map2006/mark" scale={1.5} active={false} />
    <Bubble n={n} />
  </>
);

export const map2006 = <TwoPictures name="map2006" title="幸运转盘" finds={3} scene={scene} />;
