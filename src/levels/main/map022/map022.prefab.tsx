import { CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameKey } from '@/level/components/GameKey';
import { Ground, Hero, Level, Lively, LockedExit, Plant, Title, Trigger } from '@/level/kit';

const TITLE = { x: -30, y: 118 };
const DOOR_X = 300;

/** Hangs after the title as if it were a second exclamation mark. */
const LastMark = () => (
  <node name="CC_nodeKey" x={TITLE.x + 156} y={TITLE.y} width={44} height={66}>
    <RigidBody type="static" />
    <CircleCollider radius={28} sensor />
    <node>
      <Sprite path="2d/map022/keyMark" />
      <Lively sway={3} />
    </node>
    <GameDrag />
    <GameKey
      nodePosEnd={ref('posEnd')}
      nodeDoorFalse={ref('nodeDoorFalse')}
      nodeDoorEnd={ref('CC_nodeDoorEnd')}
    />
  </node>
);

export const map022 = (
  <Level name="map022" place="night">
    <Title text="门被锁住了！" {...TITLE} />
    <Ground />
    <Plant kind="fir" x={-430} />
    <Plant kind="bush" x={60} />
    <LockedExit x={DOOR_X} />
    <Trigger x={DOOR_X} y={-60} width={30} height={100} />
    <LastMark />
    <Hero x={-300} />
  </Level>
);
