import { color, Label, Sprite } from '@/engine';
import { ExitDoor, Ground, Hero, Level, Plant, Prop, Sign, Trigger } from '@/level/kit';
import { Campfire } from '@/level/kit/fire';
import { CAVE } from './map017';

const PIT = { from: 10, to: 200 };
const PIT_X = (PIT.from + PIT.to) / 2;
/** Where the pit ends and the cave begins. */
const CEILING = CAVE.floor + 350;

/** What a falling hero gets to read, left and right of the pit. */
const COMFORT = ['别怕', '还没到底', '再等等', '快到了'];
const COMFORT_X = [PIT.from - 110, PIT.to + 110];

const Painted = ({ text, x, y }: { text: string; x: number; y: number }) => (
  <node x={x} y={y} color={color('#e9c9a4')}>
    <Label text={text} fontSize={40} />
  </node>
);

const Cave = () => (
  <node name="cave" zIndex={-85}>
    <node y={CAVE.camera} width={3 * 1280} height={768} zIndex={-1}>
      <Sprite path="2d/game/bg/cave" type="tiled" />
    </node>
    <Ground place="cave" y={CAVE.floor} />
    <Plant kind="mushroom" x={-380} y={CAVE.floor} />
    <Campfire x={340} y={CAVE.floor} />
    <ExitDoor x={-300} y={CAVE.floor} />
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
    <node
      name="shaft"
      x={PIT_X}
      y={-500}
      width={PIT.to - PIT.from + 24}
      height={-500 - CEILING}
      anchorY={1}
    >
      <Sprite path="2d/map017/shaft" type="tiled" />
    </node>
    <Cave />
    <Ground to={PIT.from} depth={-120 - CEILING} />
    <Ground from={PIT.to} depth={-120 - CEILING} />
    <Roots />
    {COMFORT.map((text, i) => (
      <Painted text={text} x={COMFORT_X[i % 2]!} y={-420 - 190 * i} />
    ))}
    <Trigger name="cameraFollow" x={PIT_X} y={-200} width={170} height={40} count={1} />
    <Prop picture="rockBig" x={430} />
    <Prop picture="rock" x={500} />
    <Sign x={-60} look="signDanger" />
    <Sign x={300} text="此路不通" />
    <Hero x={-330} bottomLimit={-1} />
  </Level>
);
