import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  ScriptDoor,
  Title,
} from '@/level/kit';
import { Darkness, Light } from '@/level/kit/dark';
import { Bulb } from '@/level/kit/rooms';
import { Bed, Box, Pool, Trashcan } from './furnishings';

const DOOR_X = -452;

/** It notices the hero on the floor below. Its bulb looks a lot like him. */
const CeilingLamp = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeLight" x={x} y={y} zIndex={1}>
    <RigidBody type="static" />
    <BoxCollider width={30} height={y - GROUND_Y} offsetY={(GROUND_Y - y) / 2} sensor />
    <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    <Bulb y={-4} />
    <Picture path="2d/map122/shade" anchorY={0} y={-8} />
  </node>
);

/** From behind and from the front: he screws himself in. */
const HeroAsBulb = () => (
  <node name="CC_nodeRoleLight" active={false}>
    <node name="CC_nodeRoleFirst">
      <Picture path="2d/game/room/bulb" y={4} scale={1.12} anchorY={0} />
    </node>
    <node name="CC_nodeRoleTwo" active={false}>
      <Picture path="2d/map122/heroBulb" anchorY={0} y={-4}>
        <AnswersTry />
        <Lively sway={1} period={0.3} />
      </Picture>
    </node>
  </node>
);

const Switch = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeKaiGuan" x={x} y={y} width={76} height={84}>
    <Picture path="2d/map122/switch" anchorY={0.5} />
    <Picture name="CC_nodeSwitchSprite" path="2d/map122/lever" y={1} anchorY={0.5} />
  </node>
);

const Girl = () => (
  <node name="CC_nodeGirl" x={DOOR_X} y={GROUND_Y}>
    <Figure name="CC_nodeGirlSpine" who="girl" y={0} active={false}>
      <node name="CC_nodeFlashlight" x={36} y={26} angle={10} active={false}>
        <Picture path="2d/map122/flashlight" anchorX={0.04} anchorY={0.5} />
        <Light reach={330} spread={34} />
        <node x={-10} y={26}>
          <Light reach={92} />
        </node>
      </node>
    </Figure>
    <node name="CC_nodeJinYa" x={-16} y={98} anchorY={0} scale={0}>
      <Sprite path="2d/game/effect/exclamation" />
    </node>
  </node>
);

const LAMP = { x: 104, y: 104 };

export const map122 = (
  <Level name="map122" place="bedroom" mirrored entry={false} cat={false}>
    <Ground />
    <ScriptDoor name="CC_nodeMenSpine" x={DOOR_X} />
    <Switch x={-316} y={44} />
    <Trashcan x={-305} />
    <Box x={-140} />
    <Bed x={254} />
    <Pool x={438} />
    <Picture
      name="CC_nodeLighting"
      path="2d/map122/lampLight"
      anchorY={0}
      x={LAMP.x}
      y={GROUND_Y - 8}
    />
    <HeroAsBulb />
    <CeilingLamp {...LAMP} />
    <node zIndex={41}>
      <Title text="躲起来就不用逛街啦！" x={-10} y={205} />
    </node>
    <node name="CC_nodeTop" y={GROUND_Y} />
    <Hero x={-15} />
    <Girl />
    <Darkness depth={165} />
    <ActionButton name="CC_buttonOpen" text="躲藏" />
    <LastWord
      line={'躲过去了……\n谁来拧我下来？'}
      by={ref('CC_nodeRoleLight')}
      how={{ at: { x: -40, y: 4 }, toThe: 'left' }}
    />
  </Level>
);
