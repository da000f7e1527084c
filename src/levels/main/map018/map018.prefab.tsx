import { BoxCollider, color, Label, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { GameMsgIds } from '@/level/GameMsgIds';
import { BumpHop, ExitDoor, Ground, Hero, Level, Title, Trigger } from '@/level/kit';

const SHOP_X = 290;
const CLOCK = { x: -120, y: 104 };
const LIT = color('#ffe08a');

const Digits = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={3} color={LIT}>
    <Label text="00" fontSize={46} />
  </node>
);

const Clock = () => (
  <node name="CC_nodeTimeParent" {...CLOCK} width={300} height={96}>
    <Sprite path="2d/map018/clock" />
    <node y={62} color={color('#ffffff')}>
      <Label text="当前时间" fontSize={24} outlineWidth={3} outlineColor={color('#2f5f8f')} />
    </node>
    <Digits name="CC_labelTime1" x={-90} />
    <Digits name="CC_labelTime2" x={0} />
    <Digits name="CC_labelTime3" x={90} />
  </node>
);

/** It runs on the bar below the clock. */
const Slider = ({ x }: { x: number }) => (
  <node name="box" x={x} y={6} width={64} height={64} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    <node name="spr1">
      <Sprite path="2d/map018/slider" />
    </node>
    <BumpHop />
    <GameBodyMsgBottom msgId={GameMsgIds.map1} />
    <GameDragHorizontal from={-300} to={60} />
  </node>
);

export const map018 = (
  <Level name="map018" place="city">
    <Title text="商店9点开门营业" x={-40} y={215} />
    <Ground />
    <node name="shop" x={SHOP_X} y={-126} anchorY={0}>
      <Sprite path="2d/map018/shop" />
    </node>
    <ExitDoor x={SHOP_X} />
    <node name="CC_nodeDoorLock" x={SHOP_X} y={-38}>
      <Sprite path="2d/map018/closedSign" />
    </node>
    <Trigger x={SHOP_X} y={-60} width={30} height={100} msgId={GameMsgIds.map2} />
    <node x={CLOCK.x} y={46} width={420} height={10} color={color('#3d5a80')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Clock />
    <Slider x={CLOCK.x + 90} />
    <node name="CC_nodeAddNum" active={false} color={LIT}>
      <Label text="+1" fontSize={40} outlineWidth={4} outlineColor={color('#2f5f8f')} />
    </node>
    <Hero x={-380} />
  </Level>
);
