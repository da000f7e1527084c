import { delay, until } from '@/engine';
import { Aside, appear, play } from '@/level/kit';
import type { map3004 } from './map3004';

/** The end of the board: a door that stays on it has not dived. */
const BOARD_END = 60;
/** Seconds that they take to make up their minds. */
const JUDGING = 0.5;

/** They like every dive, whoever it is that dives. */
export class Judges extends Aside {
  override during(level: map3004) {
    const judges = ['CC_nodeJudge1', 'CC_nodeJudge2'].map((name) => level.find(name)!);
    return [
      until(() => level.nodeDoorEnd.x > BOARD_END),
      delay(JUDGING),
      ...judges.flatMap((judge) => [
        play(judge, 'dafen', 'dafen_idle'),
        appear(judge.find('score')!),
      ]),
    ];
  }
}
