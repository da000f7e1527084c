import { color, Label, Sprite } from '@/engine';
import { ExitDoor, Ground, Hero, Level, Plant, Prop, Sign, Trigger } from '@/level/kit';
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
  <node name="cave">
    <node y={CAVE.camera}>
      <Sprite path="2d/game/bg/cave" />
    </node>
    <Ground place="cave" y={CAVE.floor} />
    <Plant kind="mushroom" x={-380} y={CAVE.floor} />
    <Prop picture="campfire" x={340} y={CAVE.floor} />
    <ExitDoor x={-300} y={CAVE.floor} />
  </node>
);

export const map017 = (
  <Level name="map017" title="天无绝人之路" place="rain">
    <node
      name="pit"
      x={PIT_X}
      y={-130}
      width={PIT.to - PIT.from + 30}
      height={1200}
      anchorY={1}
      color={color('#4a3540')}
    >
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Cave />
    <Ground to={PIT.from} depth={-120 - CEILING} />
    <Ground from={PIT.to} depth={-120 - CEILING} />
    {COMFORT.map((text, i) => (
      <Painted text={text} x={COMFORT_X[i % 2]!} y={-420 - 190 * i} />
    ))}
    <Trigger name="cameraFollow" x={PIT_X} y={-200} width={170} height={40} count={1} />
    <Prop picture="rockBig" x={450} />
    <Sign x={-60} look="signDanger" />
    <Sign x={300} text="此路不通" />
    <Hero x={-330} bottomLimit={-1} />
  </Level>
);
