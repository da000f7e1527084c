/*
 * Sets up the hero and the girl as two round bodies, each with a UFO of its own. Her body carries
 * the map1 message, on which CoupleLevel stops both and wins the stage. The heart starts
 * invisible, and that class moves and fades it.
 */
import { Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Retort } from '@/level/kit';
import { Ball, EGG_SIZE, Egg } from './Egg';
import type { Point } from './points';
import { Ufo } from './Ufo';

/**
 * Handed to the second Ufo and reused for her body, so both keep the same names.
 */
const GIRLS = {
  name: 'CC_nodeFeiDieSpine1',
  circle: 'CC_nodeGirlCircle',
  passenger: 'CC_nodeGirl',
  picture: '2d/game/line/girlBall',
};

/** The hero and the girl as eggs, where their UFOs bring them, and the heart for a `CoupleLevel`. */
export const Couple = ({ hero, girl }: { hero: Point; girl: Point }) => (
  <>
    <Ufo x={hero[0]} y={hero[1]} />
    <Ufo x={girl[0]} y={girl[1]} other={GIRLS} />
    <Egg />
    <Ball name={GIRLS.passenger}>
      <node {...EGG_SIZE}>
        <Sprite path={GIRLS.picture} sizeMode="custom" />
      </node>
      <GameBodyMsg msgId={GameMsgIds.map1} />
      <AnswersTry />
      <Retort line={['别戳，我会滚下去的！', '戳他呀，让他滚过来~']} />
    </Ball>
    <node name="CC_nodeHeart" opacity={0} width={70} height={63}>
      <Sprite path="2d/game/effect/heart" sizeMode="custom" />
    </node>
  </>
);
