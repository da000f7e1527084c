import { BoxCollider, RigidBody } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';
import { AnswersTry, Retort } from '@/level/kit';
import { HeroFate } from '@/level/kit/actors/HeroFate';
import { type Copy, PICTURE } from './TwoPictures';

/** The left picture's hero is the level's own. */
export const heroName = (n: Copy) => (n === 1 ? 'CC_nodeRole' : 'CC_nodeRole2');

interface OnlookerProps {
  n: Copy;
  x: number;
  y: number;
  scale?: number;
  /** To a finger that wants him to do something. */
  says: string;
}

/** The hero where he only watches: nothing bumps into him. */
export const Onlooker = ({ n, scale = 0.85, says, ...at }: OnlookerProps) => (
  <node name={heroName(n)} {...at} scale={scale} width={66} height={88} anchorY={0}>
    <RigidBody type="static" />
    <GameHero />
    <HeroFate />
    <AnswersTry />
    <Retort line={says} />
  </node>
);

/** Unseen ground at this height and walls at the picture's sides, for scenes in which things fall or roll. */
export const Bounds = ({ n, ground, y }: { n: Copy; ground: string; y: number }) => (
  <>
    <node name={ground} y={y}>
      <RigidBody type="static" />
      <BoxCollider width={PICTURE.width} height={60} offsetY={-30} friction={0.6} />
    </node>
    <node name={`CC_nodeWall${n}`}>
      <RigidBody type="static" />
      {[-1, 1].map((side) => (
        <BoxCollider width={10} height={PICTURE.height} offsetX={side * (PICTURE.width / 2 + 5)} />
      ))}
    </node>
  </>
);
