import { Component, call, delay, type Node } from '@/engine';
import { animate, cutScene, remark } from '@/level/kit';
import { Lively } from '@/level/motion/Lively';
import { GameTouchWord } from '@/stages/words/kit/sentence/GameTouchWord';

/** Pixels between dog and boy at which he trembles, and degrees by which he does. */
const FEAR = { from: 330, sway: 2.5 };
/** Seconds after which he doubts a dog that he has only read of. */
const DOUBTS_AFTER = 2;

/** On the boy: he dances for as long as no dog is near or said to be. Disable it while the dog has him. */
export class Coward extends Component {
  dog: Node = null!;

  private _bTrembles = false;
  /** He has read that a dog is coming. */
  private _bAlarmed = false;

  override update(): void {
    const bTrembles = this._bAlarmed || this._isDogNear;
    if (bTrembles !== this._bTrembles) this._tremble(bTrembles);
  }

  private get _isDogNear(): boolean {
    const { node: boy, dog } = this;
    const isLoose = dog.getComponent(GameTouchWord)!.isIn;
    return isLoose && Math.hypot(dog.x - boy.x, dog.y - boy.y) < FEAR.from;
  }

  private _tremble(bTrembles: boolean): void {
    const { node: boy } = this;
    this._bTrembles = bTrembles;
    animate(boy, bTrembles ? 'suojiang' : 'dance');
    const shiver = boy.getComponentInChildren(Lively)!;
    shiver.sway = bTrembles ? FEAR.sway : 0;
    if (!bTrembles) shiver.node.angle = 0;
    if (bTrembles) remark(boy, this._bAlarmed ? '在、在哪儿？！' : '别、别过来！');
  }

  /** Words can scare him, but they don't bite. */
  readOfDog(): void {
    this._bAlarmed = true;
    const doubt = () => {
      this._bAlarmed = false;
      if (this.enabled) remark(this.node, '写个字，\n吓唬谁呢！');
    };
    cutScene(this.node.parent!, delay(DOUBTS_AFTER), call(doubt));
  }
}
