import { BoxCollider, color, Label, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  CardView,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Title,
  Trigger,
  WarningMark,
} from '@/level/kit';
import { HudLabel } from '@/level/kit/hud';
import { FightSmoke, Girlfriend } from '@/sets/girlfriend';
import { COUNTER, Spot, Stall, Ware } from '@/sets/shop';
import { SoldOut } from './map131.aside';

const STALL_X = 276;

/** The level's label hangs on two ropes and has two hooks. It is taken hold of by what hangs there, too. */
const HangingLabel = () => (
  <node name="CC_nodeLv" width={150} height={120} anchorY={0.75}>
    {[-45, 45].map((x) => (
      <node x={x} width={8} height={600} anchorY={0}>
        <Sprite path="2d/game/common/rope" type="tiled" />
      </node>
    ))}
    <Picture path="2d/map131/hooks" y={-30} />
    <HudLabel name="plate" />
  </node>
);

/** Its origin is where the label's belongs. */
const Signpost = ({ x }: { x: number }) => (
  <node name="CC_nodeGuideBoard" x={x} y={GROUND_Y + 102} anchorX={0.55} anchorY={1.4}>
    <Sprite path="2d/map131/signpost" />
    <node x={7} y={-78} color={color('#b83a45')}>
      <Label text="粽子铺" fontSize={27} />
    </node>
  </node>
);

const DumplingStall = () => (
  <Stall x={STALL_X} text="最后一个" tint="#5fb365">
    <Figure name="CC_nodeKeeper" who="merchant" x={48} y={COUNTER - 24} facesLeft />
    <Picture path="2d/map131/steamer" x={-40} y={COUNTER} anchorY={0} />
    <Spot name="CC_nodeShopPos" x={-40} y={COUNTER + 16} width={190}>
      <Ware name="CC_nodeShopZZ" picture="2d/map131/zongzi" scale={0.85} />
    </Spot>
    <node name="CC_nodeYan2" x={-50} y={COUNTER + 10} scale={1.3} active={false}>
      <Sprite path="2d/game/effect/smoke1" />
      <Flicker every={0.1} />
    </node>
  </Stall>
);

const Monster = () => (
  <node name="CC_nodeMonster" x={-700} y={GROUND_Y} width={76} height={100} anchorY={0}>
    <RigidBody type="kinematic" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={GameMsgIds.map2} />
    <Figure who="monster" y={0} scale={1.15} />
  </node>
);

export const map131 = (
  <Level name="map131" place="spring" entry={false} cat={false}>
    <Title text="小花的端午愿望" y={180} />
    <Ground />
    <DumplingStall />
    <Trigger x={STALL_X} y={GROUND_Y + 100} width={180} msgId={GameMsgIds.map3} />
    <Girlfriend x={-260} reach={{ width: 180, height: 300 }} />
    <HangingLabel />
    <Signpost x={60} />
    <node name="CC_nodeHangZZ" x={452} y={GROUND_Y - 2} anchorY={0} scale={0.95}>
      <Sprite path="2d/map131/costume" />
    </node>
    <Hero x={-120} />
    <Monster />
    <FightSmoke />
    <WarningMark x={-440} y={-70} />
    <ActionButton name="CC_buttonBuy" text="购买" />
    <SoldOut />
    <CardView at={ref('CC_nodeRoleGirl')} above={118} />
  </Level>
);
