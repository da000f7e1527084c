import { forever, Label, type Node, rotateTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  cutScene,
  freeHero,
  lockHero,
  puff,
  seat,
  stageTime,
  unseat,
} from '@/level/kit';
import { launch, onShot, SHOT_SOUND } from '@/sets/guns';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Stowaway } from './Stowaway';

const BALLOONS = 8;
/** Degrees up and down. */
const SWING = 30;
/** Seconds between two shots; px/s, and pixels until it is out of sight. */
const COOL_DOWN = 0.8;
const FLIGHT = { speed: 1000, reach: 1100 };
/** Pixels: how far before the seat he is at the gun, and how high he sits. */
const SEAT = { reach: 44, y: 20 };
const POP_SOUND = 192;

/** 打完气球再回家 Eight balloons must go, but a monster holds one of them together. The shot that sticks to him is a handle. */
export class map087 extends mapBase {
  nodeSeat = bind();
  nodeGun = bind();
  nodeGunFirePos = bind();
  nodeSight = bind();
  nodeBulletParent = bind();
  nodeQiQiu = bind();
  nodeMonster = bind();
  nodeMonsterFace = bind();
  nodeRoleMonster = bind();
  nodeRoleMonsterSpine = bind();
  labelLeft = bind(Label);
  buttonFire = bind(ActionPad, this.onTouchButtonFire);

  _bGunAction = false;
  _qiqiuBrokenCount = 0;
  _lastFireTime = 0;
  private _stowaway: Stowaway = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._stowaway = new Stowaway({
      face: this.nodeMonsterFace,
      monster: this.nodeRoleMonster,
      figure: this.nodeRoleMonsterSpine,
    });
    for (const balloon of this.nodeQiQiu.children)
      onShot(balloon, (shot) => this._hit(balloon, shot));
    this._showCount();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bGunAction) return;
    if (this.nodeRole.x >= this.nodeSeat.x - SEAT.reach) this._manTheGun();
  }

  private _manTheGun(): void {
    this._bGunAction = true;
    this.nodeGun.runAction(forever(seq(rotateTo(1, -SWING), rotateTo(2, SWING), rotateTo(1, 0))));
    this.nodeSight.active = true;
    this.buttonFire.show();
    cutScene(
      this,
      lockHero(),
      seat(this.nodeRole, this.nodeSeat, { y: SEAT.y, height: 30, pose: 'qiang_seated' }),
    );
  }

  onTouchButtonFire(): void {
    if (stageTime(this) - this._lastFireTime < COOL_DOWN) return;
    this._lastFireTime = stageTime(this);
    mgrSound.play(SHOT_SOUND);
    launch(this.nodeBulletParent, this.nodeGunFirePos.worldPosition, {
      ...FLIGHT,
      angle: this.nodeGun.angle,
    });
  }

  private _hit(balloon: Node, shot: Node): void {
    if (balloon !== this.nodeMonster) this._pop(balloon, shot);
    else if (!this._stowaway._bCanMoved) this._stowaway.catch(shot);
    else {
      this._pop(balloon, shot);
      this._stowaway.dropSpareShots();
    }
  }

  private _pop(balloon: Node, shot: Node): void {
    const { x, y } = shot.worldPosition;
    puff(shot, { x: x + 50, y }, POP_SOUND);
    balloon.destroy();
    shot.destroy();
    this._qiqiuBrokenCount++;
    this._showCount();
    this.checkQiQiuEnd();
  }

  private _showCount(): void {
    this.labelLeft.text = `还剩 ${BALLOONS - this._qiqiuBrokenCount} 个`;
  }

  checkQiQiuEnd(): void {
    if (this._qiqiuBrokenCount < BALLOONS) return;
    this.nodeGun.stopAllActions();
    this.nodeSight.active = false;
    this.buttonFire.hide();
    cutScene(this, unseat(this.nodeRole), freeHero());
  }
}
