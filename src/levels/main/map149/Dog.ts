import { type Action, Component, call, jumpTo, type Node, on, seq, tweenTo } from '@/engine';
import {
  animate,
  appear,
  cutScene,
  figureOf,
  GROUND_Y,
  hit,
  remark,
  sound,
  vanish,
} from '@/level/kit';
import { nextStep, type Step } from './nextStep';
import type { Spot } from './Spot';

/** Pixels before a spot at which it stops, and at which it lands. */
const BEFORE = { walking: 80, landing: 20 };
/** Where it gets at the hero. */
const BITE_X = -170;
const SOUND = { bark: 340, jump: 102, caught: 173 };

/** It runs from spot to spot, and jumps over whatever it sees there. */
export class Dog extends Component {
  spots: Spot[] = [];
  onCaught: () => void = () => {};
  onArrived: () => void = () => {};

  /** It is in the air between two spots. */
  dogJump = false;
  hasTNT = false;
  bPaused = false;

  /** What it is at, and takes up anew after a pause. */
  private _step: Step | null = null;

  chase(): void {
    animate(this.node, 'move');
    cutScene(this.node, sound(SOUND.bark));
    this._take({ to: 0 });
  }

  pause(): void {
    this.bPaused = figureOf(this.node)!.paused = true;
    this.dogJump = false;
    if (this._step) this.node.stopAllActions();
  }

  /** The step begins again from where it hangs, and takes its whole time. */
  resume(): void {
    this.bPaused = figureOf(this.node)!.paused = false;
    if (this._step) this._take(this._step);
  }

  private _take(step: Step): void {
    this._step = step;
    if (this.bPaused) return;
    const arrive = call(() => this._arrive(step));
    this.node.runAction(seq(this._move(step), arrive));
  }

  private _move({ to, height }: Step): Action {
    const spot = this.spots[to]?.node;
    if (!height)
      return spot ? tweenTo(1, { x: spot.x + BEFORE.walking }) : tweenTo(1.5, { x: BITE_X });
    const x = spot ? spot.x + BEFORE.landing : BITE_X;
    return seq(sound(SOUND.jump), jumpTo(1, x, GROUND_Y, height));
  }

  private _arrive({ to, isBlind }: Step): void {
    const spot = this.spots[to];
    this._step = null;
    this.dogJump = false;
    if (!spot) this.onArrived();
    else if (isBlind && spot.hasXJ === 'Chi') this._beCaught(spot);
    else {
      if (isBlind && spot.building && !spot.hasXJ) remark(this.node, '汪！烟没散，\n不算数！');
      this.gotoXianJing(to);
    }
  }

  gotoXianJing(at: number): void {
    if (this.spots[at].hasXJ === 'TNT') this._fetch(this.spots[at].giveUp());
    const step = nextStep(
      this.spots.map(({ hasXJ }) => hasXJ),
      at,
    );
    this.dogJump = !!step.height && step.to < this.spots.length;
    this._take(step);
  }

  private _fetch(tnt: Node): void {
    const { node } = this;
    this.hasTNT = true;
    cutScene(
      node,
      on(tnt, jumpTo(0.3, node.x, GROUND_Y + 30, 50)),
      vanish(tnt),
      appear(node.find('CC_nodeTNTForDog')!),
    );
  }

  private _beCaught(spot: Spot): void {
    const { node } = this;
    animate(node, 'jingxia');
    cutScene(
      node,
      hit(node, { sound: SOUND.caught, scale: 1.5 }),
      vanish(spot.giveUp()),
      appear(node.find('caught')!),
    );
    this.onCaught();
  }
}
