import {
  all,
  backOut,
  Component,
  call,
  delay,
  type Node,
  on,
  rotateBy,
  rotateTo,
  scaleTo,
  tweenTo,
} from '@/engine';
import { type CutScene, cutScene, sound } from '@/level/kit';
import { FIREWORK_SOUND, firework } from '@/sets/newYear';
import { mgrSound } from '@/shell/sound/mgrSound';

const CRANK_SOUND = 271;
/** Degrees to the left, and the seconds that it takes. */
const TURN = { angle: 60, seconds: 0.3 };
const RECOIL = { y: -10, angle: -5 };

/** Fires where it points: at the sky, or once it is cranked round, at the monster. */
export class FireworkGun extends Component {
  nodeGunBarrel: Node = null!;
  nodeGunBarrelSpr: Node = null!;
  nodeGunExit: Node = null!;
  crank: Node = null!;
  nodeGunYanhuaParent: Node = null!;
  /** The sparks of a shot have come as far as they go. */
  onShot: (bAimed: boolean) => void = () => {};

  private _bFightMonster = false;
  private _busy: CutScene[] = [];

  private get _bCanOpenGun(): boolean {
    return !this._busy.some((scene) => scene.isPlaying);
  }

  aim(): void {
    if (this._bFightMonster) return;
    this._bFightMonster = true;
    const { angle, seconds } = TURN;
    const crank = all(scaleTo(seconds, 1).ease(backOut), rotateBy(seconds, 360));
    const turn = all(on(this.crank, crank), on(this.nodeGunBarrel, rotateTo(seconds, angle)));
    this._busy.push(cutScene(this.node, sound(CRANK_SOUND), turn));
  }

  fire(): void {
    if (!this._bCanOpenGun) return;
    const bAimed = this._bFightMonster;
    const kick = tweenTo(0.1, { y: RECOIL.y, angle: bAimed ? RECOIL.angle : 0 });
    firework(this.nodeGunYanhuaParent, this.nodeGunExit.worldPosition);
    this._busy = [
      cutScene(this.node, on(this.nodeGunBarrelSpr, kick, tweenTo(0.3, { y: 0, angle: 0 }))),
      cutScene(
        this.node,
        delay(0.2),
        call(() => this.onShot(bAimed)),
        delay(0.4),
      ),
    ];
  }

  override onDestroy(): void {
    mgrSound.stop(FIREWORK_SOUND);
  }
}
