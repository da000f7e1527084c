import { type Action, call, delay, jumpBy, meanwhile, until, type Vec2 } from '@/engine';
import { Aside, middleOf, puff, whenever } from '@/level/kit';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';

/** Where he would have the player look while a card lies open that differs, by its place. */
const DISTRACTIONS = [
  { place: 1, line: '快看，\n天上有飞碟！' },
  { place: 4, line: '咦，\n你鞋带开了？' },
  { place: 6, line: '看兔子，\n看兔子！' },
];
/** Where the hero sticks in the hat, and where the rabbit sits meanwhile. */
const IN_HAT = { x: 122, y: 72 };
const ON_TABLE = { x: -178, y: 78 };

/** The magician is nervous about his cards. Once one has been found, he shows what else he can do. */
export class Diversions extends Aside {
  override during(level: DifferencesLevel) {
    const { heroes } = level;
    const [magicians, rabbits] = [level.pair('nodeWolf#'), level.pair('nodeRabbit#')];
    const [home, hat] = [heroes.left.position, rabbits.left.position];
    const cards = level.pair('nodeCardArr#').left.children;
    const says = (who: Pair, line: string, hold?: number) =>
      call(() => level.chat(who, line, hold, { about: who.left }));
    const distract = ({ place, line }: (typeof DISTRACTIONS)[number]) =>
      meanwhile(
        whenever(
          () => cards[place].find('face')!.scaleX > 0,
          says(magicians, line),
          call(() => magicians.run(() => [jumpBy(0.35, 0, 0, 30)])),
        ),
      );
    return [
      ...DISTRACTIONS.map(distract),
      until(() => level.process < 2),
      delay(2.2),
      // His words leave before they would hide the hat.
      says(magicians, '看好了，变！', 0.8),
      delay(1.4),
      conjure(heroes, IN_HAT),
      conjure(rabbits, ON_TABLE),
      says(heroes, '我怎么在这？'),
      delay(2.4),
      conjure(heroes, home),
      conjure(rabbits, hat),
      says(magicians, '掌声呢？'),
    ];
  }
}

const conjure = (pair: Pair, position: Vec2): Action =>
  call(() => {
    pair.set({ position });
    for (const node of pair.both) puff(node, middleOf(node));
  });
