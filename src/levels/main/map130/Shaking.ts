import {
  all,
  Component,
  clone,
  delay,
  destroySelf,
  fadeOut,
  type Node,
  seq,
  tweenTo,
} from '@/engine';
import {
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Degrees that the tree leans to either side, and how often it has to in one touch. */
const TILT = 5;
const TILTS = 11;
const RUSTLE_SOUND = 310;

/** The tree follows a finger from side to side and loses leaves, until it is disabled. */
export class Shaking extends Component {
  /** Template of a falling leaf. */
  nodeLeaves: Node = null!;
  onShaken: () => void = () => {};
  /** The finger has left too soon. */
  onLetGo: () => void = () => {};

  private _isRight = false;
  private count = TILTS;

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchShuJing, this);
  }

  /** Whatever lies before the trunk then gets the finger. */
  override onDisable(): void {
    unregisterTouchHandler(this.node);
    this.node.angle = 0;
  }

  onTouchShuJing(event: EventTouchEx): void {
    if (!this.enabled) return;
    if (event.name === 'began') this.count = TILTS;
    else if (event.name === 'moved') this._tilt(this.node.angle - event.getDeltaX());
    else {
      this.node.angle = 0;
      if (event.isClick()) wobble(this.node);
      this.onLetGo();
    }
  }

  private _tilt(angle: number): void {
    this.node.angle = Tools.clampf(angle, -TILT, TILT);
    if (this._isRight ? angle >= -TILT : angle <= TILT) return;
    this._isRight = !this._isRight;
    if (--this.count % 2 === 1) this.fallenLeaves();
    if (this.count > 0) return;
    this.enabled = false;
    this.onShaken();
  }

  fallenLeaves(): void {
    mgrSound.play(RUSTLE_SOUND);
    for (let i = Tools.random(2, 5) - 1; i >= 0; i--) {
      const leaf = this.nodeLeaves.parent!.addChild(clone(this.nodeLeaves));
      leaf.setPosition(this.node.x + Tools.random(-125, 125), i * Tools.random(5, 10));
      leaf.active = true;
      const fall = tweenTo(1, { y: -150, angle: Tools.random(-200, 200) });
      leaf.runAction(seq(all(fall, seq(delay(0.5), fadeOut(0.5))), destroySelf()));
    }
  }
}
