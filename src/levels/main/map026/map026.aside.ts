import {
  all,
  call,
  clone,
  delay,
  destroySelf,
  jumpTo,
  on,
  put,
  scaleTo,
  show,
  until,
} from '@/engine';
import { Aside, BESIDE_EXIT, cutScene, GROUND_Y, lastWord, play, walkTo } from '@/level/kit';
import { FAR, type map026 } from './map026';

/** Where they land, from the monster's middle. */
const CROWD = [-165, -110, -55, 0, 55, 110];

/** Out of the word come all who have never gone together. One of them is late. */
export class Crowd extends Aside {
  override during(level: map026) {
    // They go on when the card has opened.
    const comeOut = () => {
      for (const place of CROWD) cutScene(level, ...this._cheer(level, place));
    };
    return [until(() => level._bFightMonster), call(comeOut)];
  }

  private _cheer({ node1, nodeLabel, nodeMonster }: map026, place: number) {
    const double = node1.parent!.addChild(clone(node1));
    double.worldPosition = nodeLabel.worldPosition;
    const land = all(scaleTo(0.4, 1), jumpTo(0.4, nodeMonster.x + place, GROUND_Y, 110));
    return [
      on(double, put({ scale: 0 }), show(), land),
      play(double, 'dance'),
      delay(1.4),
      walkTo(double, FAR),
      on(double, destroySelf()),
    ];
  }

  override atWin({ node1, nodeRole: hero }: map026) {
    const double = node1.parent!.addChild(clone(node1));
    return [
      on(double, put({ x: hero.x - 360 }), show()),
      walkTo(double, hero.x - 95),
      lastWord(double, '说好团结，\n怎么不等我？', BESIDE_EXIT.left),
    ];
  }
}
