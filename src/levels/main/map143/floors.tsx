/*
 * Builds the floors that make up the tower in map143 and picks which one comes at each count.
 * Every floor is a static body without friction that reports contact as map3, the message on which
 * map143 lets the hero land, be knocked down or blown up. That level also looks up the names given
 * here, such as huohua, pen and prize, so they must change together.
 */
import { BoxCollider, type PrefabChild, RigidBody } from '@/engine';
import { Tools } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Flicker, Lively, Picture } from '@/level/kit';

export const FLOOR_WIDTH = 140;

interface FloorProps {
  name: string;
  height: number;
  children?: PrefabChild;
}

/** What the tower is built of. Its picture bears its name. */
const Floor = ({ name, height, children }: FloorProps) => (
  <node name={name} width={FLOOR_WIDTH} height={height} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <GameBodyMsg msgId={GameMsgIds.map3} />
    <Picture path={`2d/map143/${name}`} anchorY={0} />
    {children}
  </node>
);

const ORDINARY = [
  <Floor name="books" height={54} />,
  <Floor name="cake" height={60} />,
  <Floor name="suitcase" height={56} />,
  <Floor name="radio" height={64} />,
  <Floor name="sandwich" height={50} />,
];

/**
 * The foam is anchored at its left end, so that scaling it in x stretches it towards the fuse: 500
 * pixels away means a scaleX of 2.5.
 */
const extinguisher = (
  <Floor name="extinguisher" height={56}>
    <node name="pen" x={66} y={16} active={false}>
      <Picture path="2d/map143/foam" anchorX={0} anchorY={0}>
        <Lively breathe={0.06} period={0.15} />
      </Picture>
    </node>
  </Floor>
);

const tnt = (
  <Floor name="tnt" height={56}>
    <Picture name="huohua" path="2d/game/common/fire" x={54} y={88} scale={0.6}>
      <Flicker every={0.1} />
    </Picture>
  </Floor>
);

const capsule = (
  <Floor name="capsule" height={60}>
    <Picture name="prize" path="2d/game/common/key" x={-24} y={30} />
  </Floor>
);

export const PRIZE_FLOOR = 8;

/** What comes as the tower's floor of that number, counted from 1. */
export function floorNumber(number: number) {
  if (number === PRIZE_FLOOR) return capsule;
  // Numbers 5, 11 and 17 bring an extinguisher, each just ahead of the dynamite at 6, 12 and 18.
  if (number % 6 === 5) return extinguisher;
  return number % 6 === 0 ? tnt : Tools.randomArr(ORDINARY)!;
}
