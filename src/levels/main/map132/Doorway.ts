import { type Action, call, delay, fadeOut, later, meanwhile, type Node, on } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { appear, play, vanish, walkTo } from '@/level/kit';
import type { Dark } from '@/level/kit/dark';
import { intoRoom, lightUp } from '@/level/kit/rooms';

/** Pixels from the middle of the hole at which he has left it. */
const CLEAR = 90;

/** The door between office and washroom: its two sides, and the camera's x on each. */
export class Doorway {
  isDamage = false;

  constructor(
    private readonly _dark: Dark,
    private readonly _hero: Node,
    private readonly _sides: Map<Node, number>,
  ) {}

  /** From this side to the other, two seconds. A hole has nothing to press: he steps clear, to walk into it again. */
  pass(from: Node): Action[] {
    const [to, camera] = [...this._sides].find(([side]) => side !== from)!;
    return [
      this._swing(from, 'doOpen'),
      intoRoom(this._dark, { hero: to.x, camera }),
      this._swing(from, 'doClose'),
      this._swing(to, 'doOpen'),
      delay(0.5),
      this._swing(to, 'doClose'),
      lightUp(this._dark),
      later(() => {
        const clear = to.x + CLEAR * Math.sign(camera - to.x);
        return this.isDamage ? walkTo(this._hero, clear, { seconds: 0.5 }) : delay(0.5);
      }),
    ];
  }

  /** It takes a good piece of the wall with it. */
  smash(): Action[] {
    this.isDamage = true;
    return [...this._sides.keys()].flatMap((side) => {
      const [door, plate, hole] = ['door', 'plate', 'hole'].map((name) => side.find(name)!);
      door.zIndex = 1;
      const fall = meanwhile(play(door, 'po'), on(door, delay(0.15), fadeOut(0.25)), vanish(door));
      return [appear(hole), vanish(plate), fall];
    });
  }

  private _swing(side: Node, how: 'doOpen' | 'doClose'): Action {
    return call(() => {
      if (!this.isDamage) side.getComponentInChildren(GameDoor)![how]();
    });
  }
}
