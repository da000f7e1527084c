import { ref, Sprite } from '@/engine';
import {
  BESIDE_EXIT,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Plant,
  Retort,
  Trigger,
} from '@/level/kit';
import { Campfire, TooHot } from '@/level/kit/fire';
import { CaveWall, DeadEnd, Painted, PIT, PIT_X, Shaft } from '@/sets/shaft';
import { CAVE } from './map017';

/** Where the pit ends and the cave begins. */
const CEILING = CAVE.floor + 350;

/** What a falling hero gets to read. On the other side of the pit it would pass under the buttons. */
const COMFORT = ['别怕', '还没到底', '无聊吗？我也是', '快到了吧'];
const COMFORT_X = [PIT.from - 150, PIT.from - 100];

const Cave = () => (
  <node name="cave" zIndex={-85}>
    <CaveWall top={CAVE.camera + 384} zIndex={-1} />
    <Ground place="cave" y={CAVE.floor} />
    <Plant kind="mushroom" x={-380} y={CAVE.floor} retort="又掉下来一个~" />
    <Campfire x={340} y={CAVE.floor}>
      <TooHot />
    </Campfire>
    <ExitDoor x={-300} y={CAVE.floor}>
      <Retort line={'这么深都来了，\n快进来坐坐'} />
    </ExitDoor>
  </node>
);

/** They hang from the ceiling of the cave, to both sides of the shaft. */
const Roots = () => (
  <node name="roots" y={CEILING + 2}>
    {[PIT.from - 1024, PIT.to].map((x) => (
      <node x={x} width={1024} height={56} anchorX={0} anchorY={1}>
        <Sprite path="2d/map017/ceiling" type="tiled" />
      </node>
    ))}
  </node>
);

export const map017 = (
  <Level name="map017" title="天无绝人之路" place="rain">
    <Shaft top={-500} bottom={CEILING} />
    <Cave />
    <Ground to={PIT.from} depth={-120 - CEILING} />
    <Ground from={PIT.to} depth={-120 - CEILING} />
    <Roots />
    {COMFORT.map((text, i) => (
      <Painted text={text} x={COMFORT_X[i % 2]!} y={-400 - 155 * i} />
    ))}
    <Trigger name="cameraFollow" x={PIT_X} y={-200} width={170} height={40} count={1} />
    <DeadEnd />
    <Hero x={-330} bottomLimit={-1} />
    <LastWord line="路就在脚下！" by={ref('CC_nodeRole')} how={BESIDE_EXIT.right} />
  </Level>
);
