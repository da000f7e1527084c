import { type Action, call, delay, fadeIn, jumpTo, meanwhile, type Node, on, seq } from '@/engine';
import type { GameDoor } from '@/level/components/GameDoor';
import { face, fight, GROUND_Y, knockDown, play, playOnce, say, walkTo } from '@/level/kit';
import type { Hood } from './Hood';

/** The y at which she sits. */
const SEAT = GROUND_Y + 35;

interface Cast {
  girlSpeakText: string;
  nodeGirl: Node;
  nodeSofa: Node;
  nodeRole: Node;
  nodeDengZhao: Hood;
}

const hop = (girl: Node, sofa: Node, y: number) => on(girl, jumpTo(0.2, sofa.x, y, 20));

/** She lays down the law, and sits. */
const takeSeat = ({ nodeGirl: girl, nodeSofa: sofa, girlSpeakText: words, nodeDengZhao }: Cast) =>
  seq(
    face(girl, 'right'),
    delay(0.5),
    meanwhile(say(girl, words, { open: 0.5, hold: 1.5, close: 0 })),
    play(girl, 'shengqi_idle'),
    delay(1),
    play(girl, 'idle'),
    delay(1),
    play(girl, 'shafa_idle'),
    hop(girl, sofa, SEAT),
    call(() => nodeDengZhao.tryCover()),
  );

export const comeIn = (cast: Cast, door: GameDoor): Action[] => [
  delay(0.1),
  call(() => door.doOpen()),
  on(cast.nodeGirl, fadeIn(1)),
  delay(0.7),
  walkTo(cast.nodeGirl, cast.nodeSofa, { seconds: 1 }),
  call(() => door.doClose()),
  takeSeat(cast),
];

/** She catches him on his way out, and throws him back to where he lay at first. */
export function fetchBack(cast: Cast, backTo: number): Action[] {
  const { nodeGirl: girl, nodeSofa: sofa, nodeRole: hero } = cast;
  return [
    meanwhile(playOnce(girl, 'shafa_shengqi')),
    delay(0.5),
    hop(girl, sofa, GROUND_Y),
    face(hero, 'left'),
    walkTo(girl, hero.x - 70, { seconds: 1, gait: 'shengqi_walk' }),
    play(girl, 'shengqi_idle'),
    delay(0.5),
    fight([girl, hero]),
    knockDown(hero),
    meanwhile(on(hero, jumpTo(0.5, backTo, GROUND_Y, 120))),
    delay(0.1),
    walkTo(girl, sofa, { seconds: 2 }),
    takeSeat(cast),
  ];
}

const REFUSAL = '不行，重新做！！';

/** From now on she has no other words. */
export const refuse = (cast: Cast): Action =>
  seq(
    call(() => (cast.girlSpeakText = REFUSAL)),
    meanwhile(say(cast.nodeGirl, REFUSAL, { open: 0.5, hold: 0.8, close: 0.5 })),
    play(cast.nodeGirl, 'shafa_shengqi'),
    delay(2),
    play(cast.nodeGirl, 'shafa_idle'),
  );

export const isOnSofa = (girl: Node): boolean => girl.y > SEAT - 1;
