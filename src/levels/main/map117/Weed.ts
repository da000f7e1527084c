import {
  all,
  Component,
  call,
  clone,
  delay,
  destroySelf,
  fadeIn,
  fadeOut,
  getHost,
  jumpBy,
  meanwhile,
  type Node,
  on,
  put,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { appear, type CutScene, cutScene, sound, vanish, wobble } from '@/level/kit';

/** Seconds in which the leaves come back, and after which the stalks do. */
const GROWTH = { leaves: 4, stalks: 3 };
/** Pixels up that tear the leaves off. */
const PULL = 50;
const SOUND = { dig: 263, burn: 312 };

/** A clump of weeds. Whatever is done to it above the ground, it grows back. */
export class Weed extends Component {
  /** The hole that it leaves. */
  soil: Node = null!;
  onPulled: () => void = () => {};
  onGrownBack: () => void = () => {};

  private _bDigUp = false;
  private _growing: CutScene | null = null;

  get isDugUp(): boolean {
    return this._bDigUp;
  }

  /** What a blade has to reach. */
  get area(): Node {
    return this._part('area');
  }

  private _isWhole(): boolean {
    if (this._growing?.isPlaying) getHost().log('log', '生长中...');
    return !this._bDigUp && !this._growing?.isPlaying;
  }

  private _part(name: string): Node {
    return this.node.find(name)!;
  }

  override onLoad(): void {
    registerTouchHandler(this._part('top'), this.onTouchGrass, this);
  }

  onTouchGrass(event: EventTouchEx): void {
    const way = event.getLocationY() - event.getStartLocation().y;
    if (event.isClick() || (event.isPull() && way < PULL)) wobble(this._part('top'));
    if (event.name === 'moved' && way >= PULL) this.onPulled();
  }

  /** The leaves fly off to that side. False if it has none to lose. */
  tryCutGrass(side: 1 | -1): boolean {
    if (!this._isWhole()) return false;
    const top = this._part('top');
    const leaves = top.parent!.addChild(clone(top));
    leaves.name = 'leaves';
    leaves.moveInto(this.node.parent!);
    const flight = all(jumpBy(0.3, 100 * side, 0, 50), fadeOut(0.5), rotateTo(0.5, -90 * side));
    leaves.runAction(seq(flight, destroySelf()));
    this._growing = cutScene(this.node, ...this.startGrowGrass());
    return true;
  }

  tryFireGrass(): void {
    if (!this._isWhole()) return;
    const flames = [this._part('fire1'), this._part('fire2')];
    const burning = [this._part('top'), this._part('center'), ...flames];
    const ash = this._part('gray');
    ash.opacity = 0;
    this._growing = cutScene(
      this.node,
      appear(ash, ...flames),
      sound(SOUND.burn),
      delay(1),
      all(on(ash, fadeIn(0.5)), ...burning.map((part) => on(part, fadeOut(0.5)))),
      vanish(...burning),
      ...burning.map((part) => on(part, put({ opacity: 255 }))),
      delay(1),
      on(ash, fadeOut(0.5)),
      vanish(ash),
      ...this.startGrowGrass(),
    );
  }

  startGrowGrass() {
    const top = this._part('top');
    return [
      on(top, put({ y: -50, scale: 0 })),
      appear(top),
      meanwhile(delay(GROWTH.stalks), appear(this._part('center'))),
      on(top, tweenTo(GROWTH.leaves, { y: 0, scale: 1 })),
      call(() => this.onGrownBack()),
    ];
  }

  /** Out with the root, and over to that side. Dug up, it grows and burns no more. */
  tryDigUpGrass(side: 1 | -1): void {
    if (this._bDigUp) return;
    this._bDigUp = true;
    if (this._growing?.isPlaying) this._growing.stop();
    cutScene(
      this.node.parent!,
      vanish(...['fire1', 'fire2', 'gray'].map((name) => this._part(name))),
      appear(this._part('bottom')),
      sound(SOUND.dig),
      meanwhile(delay(1), on(this.soil, fadeIn(0.3))),
      delay(0.2),
      on(this.node, all(jumpBy(0.3, 0, 40, 50), rotateTo(0.5, -90 * side))),
    );
  }
}
