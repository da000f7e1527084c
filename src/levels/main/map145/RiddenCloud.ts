import {
  type Action,
  all,
  Component,
  call,
  fadeIn,
  fadeOut,
  meanwhile,
  moveTo,
  type Node,
  on,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { CustomTween, registerTouchHandler, Tools, unregisterTouchHandler } from '@/framework';
import { appear, cutScene, dragAndDrop, hopTo, play, remark, sound, vanish } from '@/level/kit';
import { startLoop } from '@/shell/sound/LoopSound';

const SOUND = { dodge: 122, soak: 206, rain: 321 };
/** Height of the level from which it rains, and within which it may then be moved. */
const RAINING = { y: 100, bottom: 30, top: 250, left: -480, right: 480 };

/** A cloud that dodges while the furball rides it. Without him it soaks up the sea, and rains. */
export class RiddenCloud extends Component {
  rider: Node = null!;
  white: Node = null!;
  /** The rain cloud, with its rain. */
  dark: Node = null!;

  _bMonsterDead = false;

  override onLoad(): void {
    CustomTween.floatNode(this._floating);
    registerTouchHandler(this.node, ({ name }) => name === 'began' && this.changeCloudPos());
  }

  private get _floating(): Node {
    return this.node.children[0];
  }

  changeCloudPos(): void {
    const { node } = this;
    const free = node.parent!.parent!.children.filter(({ children }) => children.length === 0);
    node.stopAllActions();
    node.moveInto(Tools.randomArr(free)!);
    node.runAction(seq(sound(SOUND.dodge), moveTo(0.12, 0, 0)));
    remark(this.rider, '别碰我的云！', 0.8);
  }

  /** A hammer is coming down on him: it is too late to dodge. */
  holdStill(): void {
    unregisterTouchHandler(this.node);
    this._floating.stopAllActions();
  }

  /** He flies to where he stays lying. */
  doMonsterDead(to: Node): Action {
    this._bMonsterDead = true;
    return seq(
      on(this._floating, moveTo(0.3, 0, 0)),
      play(this.rider, 'daodi2'),
      meanwhile(hopTo(this.rider, to, { seconds: 0.5, height: 100 })),
    );
  }

  /** From now on a finger carries it. Let go where its rain would reach the sea, it has `soaked` that up. */
  setFree(sea: Node, when: () => boolean, soaked: () => void): void {
    const onDrop = () => {
      soaked();
      this._turnToRain();
    };
    const [rain] = this.dark.children;
    dragAndDrop(this.node, { targets: [{ at: sea, by: rain, when, onDrop }] });
  }

  private _turnToRain(): void {
    const { node, white, dark } = this;
    const { y, ...bounds } = RAINING;
    node.moveInto(node.parent!.parent!);
    cutScene(
      node,
      sound(SOUND.soak),
      all(on(white, scaleTo(0.3, 1.4)), on(node, tweenTo(0.3, { y }))),
      appear(dark),
      call(() => startLoop(node, SOUND.rain)),
      all(on(dark, fadeIn(0.3)), on(white, fadeOut(0.3))),
      vanish(white),
      call(() => dragAndDrop(node, { bounds, miss: 'stay' })),
    );
  }
}
