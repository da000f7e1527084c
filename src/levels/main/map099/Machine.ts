import {
  all,
  Component,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeOut,
  forever,
  moveBy,
  Node,
  ProgressBar,
  Sprite,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { onTap, remark, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Seconds from one plate to the next. */
const COOLING = 3;
/** So many taps within them break it, and at so many it warns him. */
const PATIENCE = { most: 5, warns: 3 };
const SOUND = { plate: 225, broken: 222 };

/** The sushi machine: a plate for each tap, if it is given time. */
export class Machine extends Component {
  _bMachineClose = false;
  _bMachineBad = false;
  onPlate: () => void = () => {};
  onBroken: () => void = () => {};

  private _cooling = 0;
  private _invalidCLickCount = 0;

  override onLoad(): void {
    onTap(this.node, () => this.onTouchFoodMachine());
  }

  override update(dt: number): void {
    this._cooling = Math.max(0, this._cooling - dt);
    const bReady = this._cooling === 0;
    const bar = this.node.find('progressBarMachine')!;
    bar.active = !bReady;
    bar.getComponent(ProgressBar)!.progress = 1 - this._cooling / COOLING;
    this.node.find('nodeFoodMachineGreen')!.active = bReady;
  }

  onTouchFoodMachine(): void {
    if (this._bMachineClose || this._bMachineBad) this._refuse();
    else if (this._cooling === 0) this._makePlate();
    else if (++this._invalidCLickCount < PATIENCE.most) this._complain();
    else this._break();
  }

  private _refuse(): void {
    wobble(this.node);
    if (!this._bMachineBad) remark(this.node, '没电……');
  }

  private _complain(): void {
    wobble(this.node);
    if (this._invalidCLickCount === PATIENCE.warns) remark(this.node, '再戳！\n再戳就坏了啊！');
  }

  private _makePlate(): void {
    this._invalidCLickCount = 0;
    this._cooling = COOLING;
    this.node.stopAllActions();
    this.node.runAction(
      seq(
        scaleTo(0.1, 0.85).ease(easeIn(2)),
        scaleTo(0.1, 1.1).ease(easeIn(2)),
        scaleTo(0.075, 0.95),
        scaleTo(0.03, 1),
      ),
    );
    mgrSound.play(SOUND.plate);
    this.onPlate();
  }

  private _break(): void {
    this._bMachineBad = true;
    this.node.find('nodeFoodMachineDoor')!.active = false;
    this.playFoodMachineBoom();
    this.onBroken();
  }

  playFoodMachineBoom(): void {
    const puff = (side: number) => call(() => this._puff(side));
    mgrSound.play(SOUND.broken);
    this.node.runAction(forever(seq(puff(1), delay(0.4), puff(-1), delay(1))));
  }

  private _puff(side: number): void {
    const smoke = this.node.addChild(new Node('nodeFoodMachineBoom'));
    smoke.addComponent(Sprite, { path: '2d/map099/smoke' });
    smoke.y = this.node.height - Tools.random(0, 30);
    smoke.angle = -30 * side;
    smoke.scale = 0;
    smoke.runAction(
      seq(all(scaleTo(0.3, 1), moveBy(0.3, 20 * side, 60)), fadeOut(0.1), destroySelf()),
    );
  }
}
