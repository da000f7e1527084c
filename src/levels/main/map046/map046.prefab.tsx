/*
 * Builds the scene in which a monster on stretching legs blocks the way from the hero at -240 to
 * the exit at 410. The legs are nodes of their own beside the monster, not children of his, so
 * LongLegs gets them and the hero by name and lengthens the legs by as much as it raises him.
 */
import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import {
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { DoubleDoor, HpBar } from '@/sets/doubles';
import { LongLegs } from './LongLegs';
import { Quarrel } from './map046.aside';

/**
 * Body and both legs are placed from this number, so they stay in line when it changes. The play
 * drags him to the same x.
 */
const MONSTER_X = 190;
/** Pixels from the ground to his belly; his legs go on a little under the fur. */
const LEGS = { seen: 50, hidden: 30 };

/**
 * Anchored at its foot, the leg grows upwards while the shoe stays on the ground. At rest it is 50
 * + 30 = 80 high and starts at 16, so its top is at 96, which is 46 above the lower edge of the
 * body at 50. A pull adds the same to both, so that overlap stays 46 and no gap opens.
 */
const Leg = ({ name, x }: { name: string; x: number }) => (
  <node x={MONSTER_X + x} y={GROUND_Y}>
    <node name={name} y={16} width={22} height={LEGS.seen + LEGS.hidden} anchorY={0}>
      <Sprite path="2d/game/doubles/leg" sizeMode="custom" />
    </node>
    <Picture path="2d/game/doubles/shoe" x={-11} y={-2} anchorY={0} />
  </node>
);

/** He bounces on his stockings, which shows that they stretch. */
const Monster = () => (
  <node
    name="CC_nodeMonster"
    x={MONSTER_X}
    y={GROUND_Y + LEGS.seen}
    width={140}
    height={145}
    anchorY={0}
  >
    <RigidBody type="static" />
    <BoxCollider width={110} height={130} offsetY={65} friction={0} />
    <node name="CC_nodeMonsterBody">
      <node y={4}>
        <Figure who="monsterBig" y={-10} scale={1.15} facesLeft />
        <Lively bob={11} period={1.3} />
      </node>
    </node>
    <HpBar y={172} />
    <Retort line={'别碰我的袜子！\n松紧带松了'} how={{ at: { x: 0, y: 188 } }} />
    <LongLegs
      left={ref('CC_nodeMonsterLeft')}
      right={ref('CC_nodeMonsterRight')}
      hero={ref('CC_nodeRole')}
    />
  </node>
);

/**
 * The legs come before the monster so that he is drawn over their upper ends. Doubles from the
 * door at -420 are sent as far as his left edge, 190 - 140 / 2 = 120.
 */
export const map046 = (
  <Level name="map046" place="morning" entry={false}>
    <Title text="真假Quibbet" x={-90} y={175} />
    <Ground />
    <Plant kind="fir" x={-110} />
    <Plant kind="bush" x={-20} scale={0.8} />
    <ExitDoor x={410} />
    <DoubleDoor x={-420} />
    <Hero x={-240} />
    <Leg name="CC_nodeMonsterLeft" x={-28} />
    <Leg name="CC_nodeMonsterRight" x={32} />
    <Monster />
    <Quarrel />
  </Level>
);
