import {
  type Action,
  call,
  delay,
  instantiate,
  jumpTo,
  type Label,
  later,
  moveBy,
  type Node,
  on,
  repeat,
  scaleTo,
  seq,
} from '@/engine';
import { cutScene, Picture, sound, stageOf, win } from '@/level/kit';
import { riseUp } from '@/level/kit/counter';

/** One short of what the title asks for. */
const ENOUGH = 99;
const BOX = { handfuls: 20, each: 5 };
const POP_SOUND = 121;

interface Parts {
  nodeRole: Node;
  nodeAddTG: Node;
  labelTask: Label;
}

/** What he has collected. The level is won when it is enough. */
export class Candies {
  progress = 0;

  constructor(private readonly _parts: Parts) {}

  /** Somebody in a door throws him one. */
  giveFrom(door: Node): Action {
    const { nodeRole: hero } = this._parts;
    const candy = instantiate(<Picture path="2d/map152/candy" x={door.x} y={door.y + 70} />);
    return seq(
      call(() => stageOf(hero).addChild(candy, 3)),
      sound(POP_SOUND),
      this.pocket(candy),
    );
  }

  pocket(candy: Node): Action {
    const { nodeRole: hero } = this._parts;
    return later(() => [
      on(candy, jumpTo(0.5, hero.x, hero.y + 60, 50), scaleTo(0.3, 0)),
      call(() => candy.destroy()),
      this.playAddTG(1, 0.5),
    ]);
  }

  emptyBox(): Action {
    return repeat(BOX.handfuls, seq(this.playAddTG(BOX.each, 0.2), delay(0.1)));
  }

  playAddTG(count: number, seconds: number): Action {
    const { nodeRole: hero, nodeAddTG: template } = this._parts;
    return call(() => {
      const rise = seq(
        moveBy(seconds, 0, 50),
        call(() => this._add(count)),
      );
      riseUp(template, `+${count}`, { x: hero.x, y: hero.y + 60 }, rise);
    });
  }

  private _add(count: number): void {
    const { labelTask: label } = this._parts;
    this.progress += count;
    label.text = String(this.progress);
    if (this.progress >= ENOUGH) cutScene(label.node, win());
  }
}
