import { color, Label, ref, Sprite } from '@/engine';
import {
  Backdrop,
  CameraFollow,
  Crate,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  LetHeroPass,
  Level,
  Lively,
  Prop,
  Sign,
  Walls,
} from '@/level/kit';
import { Darkness, Light } from '@/level/kit/dark';
import { Ghosts } from './Ghosts';
import { Sniffers } from './map060.aside';

/** Longer than he walks from one nightfall to the next. */
const ZONE = { left: -20, right: 1330 };
const DOOR_X = 1600;
const END = DOOR_X + 100;
/** Where signs tell how far it still is. */
const MILESTONES = [400, 800, 1200];
/** Above the darkness. */
const GLOWING = 45;
/** Pixels beside and above the hero. The third one speaks. */
const GHOSTS = [
  [135, 85],
  [-135, 95],
  [215, 15],
  [-215, 20],
];

const WarnSign = ({ name, x }: { name: string; x: number }) => (
  <Prop name={name} picture="2d/map060/warnSign" x={x}>
    <node y={52} color={color('#2b2340')}>
      <Label text="夜里当心" fontSize={26} />
    </node>
  </Prop>
);

const Lamp = ({ x }: { x: number }) => (
  <Prop picture="2d/map060/lamp" x={x}>
    <node y={185} angle={-90}>
      <Light reach={200} spread={60} />
    </node>
  </Prop>
);

export const map060 = (
  <Level name="map060" title="走夜路要小心" place="autumn" open>
    <node name="CC_nodeNight" zIndex={-85} opacity={0}>
      <Backdrop place="night" />
    </node>
    <Walls end={END} />
    <Ground to={END + 600} />
    <Lamp x={-205} />
    <Lamp x={DOOR_X - 120} />
    {[300, 700, 1100].map((x) => (
      <Prop picture="2d/map060/deadTree" x={x} />
    ))}
    {[130, 500, 580, 900, 980].map((x) => (
      <Prop picture="2d/map060/grave" x={x} y={GROUND_Y - 3} />
    ))}
    {[210, 640, 1040].map((x) => (
      <Prop picture="2d/map060/pumpkin" x={x} />
    ))}
    {MILESTONES.map((x) => (
      <Sign x={x} text={`剩${(DOOR_X - x) / 10}米`} />
    ))}
    <WarnSign name="CC_nodeWarnLeft" x={ZONE.left} />
    <WarnSign name="CC_nodeWarnRight" x={ZONE.right} />
    <ExitDoor x={DOOR_X} />
    <Crate x={-250} size="big" drag>
      <LetHeroPass />
    </Crate>
    <Crate x={-155} drag>
      <LetHeroPass />
    </Crate>
    <LastWord
      line={'其实……\n白天走不就行了？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-390} />
    <Darkness depth={110} />
    <node name="CC_nodeShelter" y={44} active={false}>
      <Sprite path="2d/map060/shelter" />
      <Lively breathe={0.04} period={1} />
      <Light reach={63} />
    </node>
    <node name="CC_nodeMonsters" y={GROUND_Y} zIndex={GLOWING} active={false}>
      <Ghosts />
      {GHOSTS.map(([x, y]) => (
        <Figure who="ghost" x={x} y={y} facesLeft={x > 0}>
          <Lively bob={10} period={1.3} />
        </Figure>
      ))}
    </node>
    <CameraFollow end={END} />
    <Sniffers />
  </Level>
);
