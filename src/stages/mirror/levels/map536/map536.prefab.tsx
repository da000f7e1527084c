import { BoxCollider, type PrefabChild, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  CardView,
  ExitDoor,
  Ground,
  GroundShadow,
  Hero,
  LetHeroPass,
  Picture,
  Retort,
  SmashCrate,
  Title,
  WithinReach,
} from '@/level/kit';
import { WishBubble, Wisher } from '@/sets/wish';
import { MirrorLevel } from '@/stages/mirror/kit';
import { RoundTrip } from './map536.aside';
import { PassesFinds } from './PassesFinds';

/** Least size for a thumb. */
const GRIP = 60;

interface FindProps {
  name: string;
  picture: string;
  width: number;
  height: number;
  /** Mirrors the picture. */
  scaleX?: number;
  children?: PrefabChild;
}

/** Something that comes to light in a crate, or in another find. A crate that comes down on it breaks, too. */
const Find = ({ name, picture, width, height, scaleX, children }: FindProps) => (
  <node
    name={name}
    width={Math.max(width, GRIP)}
    height={GRIP}
    anchorY={0}
    group={NodeGroup.platform}
    active={false}
  >
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={width} height={height} offsetY={height / 2} friction={1} />
    <LetHeroPass />
    <PassesFinds />
    <GameDragBody />
    <WithinReach />
    <GroundShadow />
    <Picture path={picture} anchorY={0} scaleX={scaleX ?? 1} />
    {children}
  </node>
);

export const map536 = (
  <MirrorLevel name="map536" place="farm">
    <Title text="帮助毛球怪">
      <Retort line={'“球”是我的名字，\n不许拆！'} by={ref('CC_nodeMonster')} />
    </Title>
    <Ground name="CC_nodeGroud" />
    <ExitDoor x={440} />
    <Wisher x={285}>
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
    </Wisher>
    <WishBubble x={-40} retort={'我的话里没有圆的，\n句号上次就吃掉啦！'} />
    {[-220, -90, 40].map((x) => (
      <SmashCrate x={x}>
        {/* Between the pads, for above it would hide the wish. */}
        <Retort
          line={'咣当！\n里头有东西'}
          how={{ below: true, at: { x: 12, y: 0 }, toThe: 'right' }}
        />
      </SmashCrate>
    ))}
    <Hero x={-350} />
    <node name="CC_nodeBoxItems">
      <Find name="CC_nodeQB" picture="2d/map536/bat" width={96} height={28}>
        <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
      </Find>
      <Find name="CC_nodeStone" picture="2d/map536/stone" width={68} height={56} />
      <Find name="CC_nodeKey" picture="2d/game/common/key" width={72} height={38} scaleX={-1}>
        <GameBodyMsg3 msgId={GameMsgIds.map3} />
      </Find>
      <Find name="CC_nodeKeyBad1" picture="2d/map536/keyBit" width={42} height={22} />
      <Find name="CC_nodeKeyBad2" picture="2d/map536/keyRing" width={40} height={40} />
    </node>
    <ActionButton name="CC_buttonShoot" icon="2d/game/common/iconBat" text="挥棒" replacesJump />
    <RoundTrip />
    <CardView above={120} width={760} />
  </MirrorLevel>
);
