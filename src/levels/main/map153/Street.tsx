import { type Action, call, delay, type Node } from '@/engine';
import { AnswersTry, Figure, GROUND_Y, Lively, Picture, play, sound } from '@/level/kit';
import { firework } from '@/sets/newYear';

const BALCONY_Y = 108;
/** All who have met him on his way have come to watch. */
const FRIENDS = [
  { who: 'cowboy', x: -462 },
  { who: 'moneygod', x: -392 },
  { who: 'girl', x: -322 },
  { who: 'dumpling', x: 322 },
  { who: 'neighbour', x: 392 },
  { who: 'merchant', x: 462 },
];
const ROCKETS = [
  { x: 380, y: 190 },
  { x: -380, y: 200 },
  { x: 120, y: 150 },
  { x: -440, y: 30 },
  { x: -150, y: 170 },
  { x: 450, y: 20 },
];
const CHEER_SOUND = 163;

/** A street on the night of the feast. */
export const Street = () => (
  <node zIndex={-50}>
    <Picture path="2d/map153/street" y={GROUND_Y - 4} anchorY={0} />
    <node name="CC_nodeFriends">
      {FRIENDS.map(({ who, x }) => (
        <Figure who={who} x={x} y={BALCONY_Y} scale={0.75} facesLeft={x > 0} />
      ))}
    </node>
    {[-392, 392].map((x) => (
      <Picture path="2d/map153/balcony" x={x} y={BALCONY_Y + 4} />
    ))}
    <Picture path="2d/map153/poster" x={0} y={-6} angle={2} scale={0.8}>
      <AnswersTry />
      <Lively sway={1} />
    </Picture>
  </node>
);

/** Everybody dances, under fireworks. */
export const celebrate = (friends: Node, sky: Node): Action[] => [
  sound(CHEER_SOUND),
  ...friends.children.map((friend) => play(friend, 'dance')),
  ...ROCKETS.flatMap((place) => [
    call(() => firework(sky, sky.convertToWorldSpaceAR(place))),
    delay(0.15),
  ]),
];
