import {
  type Action,
  call,
  delay,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  sineInOut,
} from '@/engine';
import { appear, cutScene, play, vanish } from '@/level/kit';
import { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { meltInto, settle, swap } from '@/stages/paintings/kit/propSteps';

/** From a sheep to the kite, whose string it has in its mouth. */
const KITE = { x: -20, y: 62 };
/** Where words hang: they leave the kites in sight. */
const BEHIND_EAR = { at: { x: 32, y: 26 }, toThe: 'right' } as const;
/** The card's buttons hide the lower part of the flock, so it shows more below him. */
const PASTURE = { above: 50, width: 620 };

/** The market. */
export class map4001 extends PaintingLevel {
  /** The cart gets its wheel. */
  playAni9(wheel: Node, cart: Node): void {
    cutScene(this, meltInto(wheel, 0, 0), swap(cart));
  }

  /** The horse runs after the carrot. */
  playAni10(carrot: Node, target: Node): void {
    cutScene(this, settle(carrot, { x: 50, y: -10 }), play(target.children[0], 'move'));
  }

  /** The cage hangs on its hook. */
  playAni11(cage: Node): void {
    cutScene(this, settle(cage, { x: 0, y: 10 }));
  }

  /** The fire is put out. */
  playAni12(bucket: Node, hay: Node): void {
    cutScene(this, meltInto(bucket, 0, 0), swap(hay));
  }

  /** A cabbage grows. */
  playAni13(seedling: Node, hole: Node): void {
    cutScene(this, meltInto(seedling, 0, 0), appear(hole.children[0]));
  }

  /** The stray sheep comes home by kite. Now they all want to. */
  protected override encore(): Action[] {
    const kite = this.one('thing1');
    const sheep = this.one('answer6');
    const next = this.one('flock').getChildByName('next')!;
    const shepherd = this.one('shepherd');
    const glad = shepherd.getChildByName('glad')!;
    const { x, y } = shepherd;
    return [
      this.lookAt(shepherd, PASTURE),
      appear(glad),
      swap(kite),
      call(() => {
        kite.moveInto(sheep);
        kite.position = KITE;
        sheep.setPosition(x + 60, y + 130);
      }),
      meanwhile(this.speak(sheep, '好玩！\n下一位！', { hold: 0.7, ...BEHIND_EAR })),
      on(sheep, moveTo(0.5, x - 185, y + 25).ease(sineInOut)),
      delay(0.2),
      call(() => {
        kite.moveInto(next);
        next.moveInto(this.nodePicture);
      }),
      on(kite, moveTo(0.2, KITE.x, KITE.y)),
      meanwhile(on(next, moveBy(3, 0, 420).ease(sineInOut))),
      delay(0.25),
      vanish(glad),
      this.tell(shepherd, '又被风筝\n拐走一只！', { stays: true, ...BEHIND_EAR }),
    ];
  }
}
