import {
  all,
  Component,
  call,
  clone,
  delay,
  forever,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
} from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { OPEN_SOUND } from '@/level/components/DoorLeaf';
import { playOnce, walkTo } from '@/level/kit/actors/acting';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { sound } from '@/level/kit/cutscene/steps';
import { onTap } from '@/level/touch/gestures';
import { straining } from './shudder';

/** Somebody wants out of this door. At each tap a double of the hero comes and walks off. */
export class Doubles extends Component {
  leaf: Node = null!;
  template: Node = null!;
  /** x to which a double walks. */
  goal: () => number = () => 0;
  /** Whether a tap is heard. */
  when: () => boolean = () => true;
  onMade: (double: Node) => void = () => {};
  onArrived: (double: Node) => void = () => {};

  private _bBusy = false;

  override start(): void {
    onTap(this.node, () => this.onTouchMen());
    this.playMenSpineAni();
  }

  playMenSpineAni(): void {
    this._bBusy = false;
    this.leaf.runAction(forever(straining()));
  }

  onTouchMen(): void {
    if (this._bBusy || !this.when()) return;
    this._bBusy = true;
    const { node, leaf, template } = this;
    const double = clone(template);
    leaf.stopAllActions();
    cutScene(
      levelOf(node),
      on(leaf, put({ y: 0, angle: 0 })),
      sound(OPEN_SOUND),
      playOnce(leaf, 'open'),
      call(() => this._bringOut(double)),
      on(double, all(jumpTo(0.3, template.x, template.y, 20), scaleTo(0.3, 1)), delay(0.2)),
      meanwhile(
        playOnce(leaf, 'close'),
        call(() => this.playMenSpineAni()),
      ),
      later(() => walkTo(double, this.goal())),
      call(() => this.onArrived(double)),
    );
  }

  private _bringOut(double: Node): void {
    const { node } = this;
    double.name = 'double';
    double.setPosition(node.x, node.y + node.height / 2);
    double.scale = 0;
    double.active = true;
    node.parent!.addChild(double);
    this.onMade(double);
  }
}
