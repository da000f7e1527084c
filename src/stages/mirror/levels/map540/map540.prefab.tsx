import { BlockTouches, BoxCollider, type Color, color, RigidBody, ref, Sprite } from '@/engine';
import {
  CardView,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { Pad } from '@/level/kit/pads';
import { DoubleDoor, HpBar } from '@/sets/doubles';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Leftover } from './map540.aside';
import { Tether } from './Tether';

const HERO_X = -170;
const MONSTER_X = 150;
const SOOT = color('#37304a');
/** x and y of the patches that the one loses and the other gets. */
const CLEAN = [
  [-14, 24],
  [18, 34],
  [-6, 68],
];
const DIRTY = [
  [-34, 46],
  [34, 58],
  [0, 26],
];

const Patches = ({ name, at, tint }: { name: string; at: number[][]; tint?: Color }) => (
  <node name={name}>
    {at.map(([x, y]) => (
      <Picture path="2d/map540/suds" x={x} y={y} color={tint} opacity={0} />
    ))}
  </node>
);

const Leg = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={MONSTER_X + x} y={GROUND_Y}>
    <node y={16} width={22} anchorY={0}>
      <Sprite path="2d/game/doubles/leg" sizeMode="custom" />
      <Tether monster={ref('CC_nodeMonster')} hip={x} />
    </node>
    <Picture path="2d/game/doubles/shoe" x={-11} y={-2} anchorY={0} />
  </node>
);

/** Too tall to jump over, and as fluffy as a mop. */
const Monster = () => (
  <node name="CC_nodeMonster" x={MONSTER_X} y={GROUND_Y + 50} width={140} height={145} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={110} height={130} offsetY={65} friction={0} />
    <HpBar y={172} />
    <node name="CC_nodeMonsterBody">
      <node y={4}>
        <Figure who="monsterBig" y={-10} scale={1.15} facesLeft />
        <Patches name="CC_nodemonsterBian" at={DIRTY} tint={SOOT} />
        <Lively bob={6} sway={4} period={1.3} />
      </node>
    </node>
  </node>
);

const DarkDouble = () => (
  <node name="CC_nodeRoleHei" x={HERO_X} y={GROUND_Y} width={80} height={92} anchorY={0}>
    <Figure name="CC_nodeRoleHeiSpine" who="quibbet" y={0} />
    <Patches name="CC_nodeBai" at={CLEAN} />
  </node>
);

const Stars = () => (
  <node name="CC_nodeXX" x={HERO_X} y={GROUND_Y} active={false}>
    {[
      [-52, 40],
      [48, 66],
      [-24, 104],
      [44, 18],
    ].map(([x, y]) => (
      <Picture path="2d/game/effect/spark" x={x} y={y}>
        <Lively breathe={0.3} sway={20} period={0.4} />
      </Picture>
    ))}
  </node>
);

export const map540 = (
  <MirrorLevel name="map540" place="morning" entry={false}>
    <Title text="真假Quibbet" x={-130} y={185} />
    <Ground />
    <Plant kind="fir" x={-30} />
    <Plant kind="bush" x={280} scale={0.8} />
    <ExitDoor x={410}>
      <Retort line={'只接待真的，\n假的免进'} />
    </ExitDoor>
    <DoubleDoor x={-420} />
    <Hero x={HERO_X} />
    <DarkDouble />
    <Stars />
    <Leg name="CC_nodeMonsterLeft" x={-28} />
    <Leg name="CC_nodeMonsterRight" x={32} />
    <Monster />
    {(['left', 'right', 'jump'] as const).map((move, i) => (
      <Pad move={move}>
        {/* A locked pad doesn't give way under the thumb. */}
        <node name={`CC_nodeLock${i + 1}`} width={118} height={118}>
          <BlockTouches />
          <Picture path="2d/ui/common/lock" />
        </node>
      </Pad>
    ))}
    <Leftover />
    <CardView />
  </MirrorLevel>
);
