import {
  all,
  call,
  delay,
  destroySelf,
  fadeOut,
  later,
  meanwhile,
  on,
  put,
  scaleTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  fling,
  GROUND_Y,
  hit,
  knockDown,
  lockHero,
  lose,
  say,
  setBodily,
  sound,
  turnTo,
  vanish,
  walkTo,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels by which he lies in her grip. */
const GRIP = 20;
/** Where the idlers fly, with ten turns. */
const FLUNG = { to: { x: -800, y: 200 }, spin: 3600, sound: null };
const FLING_SOUND = 129;

/** 我不想逛街QAQ Nothing stands between her and the sale, and she takes him along. But her heart can be taken off it. */
export class map072 extends mapBase {
  nodeRoleGirl = bind();
  nodeRoleGirlSpine = bind();
  nodeRoleGirlHeart = bind();
  nodeAllMonster = bind();
  nodeMenSpine = bind(GameDoor);

  /** Her heart has been dragged away. */
  _bHeatLeave = false;
  /** She has caught him. */
  _bMeet = false;
  _bMonsterAction = false;
  private _shopping: CutScene | null = null;
  private _heart: Draggable = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this._heart = dragAndDrop(this.nodeRoleGirlHeart, {
      threshold: 20,
      miss: 'stay',
      when: () => !this._bHeatLeave,
      onStart: () => this.onTouchHeart(),
    });
  }

  tryPlayBegin(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeMenSpine: shop } = this;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
    this._shopping = cutScene(
      this,
      delay(0.5),
      appear(girl),
      on(this.nodeRoleGirlSpine, put({ scale: 0 }), scaleTo(0.3, -1, 1)),
      walkTo(girl, shop.node),
      call(() => shop.doOpen()),
      all(on(girl, fadeOut(0.3)), on(hero, fadeOut(0.3))),
      lose(),
    );
  }

  onTouchHeart(): void {
    const { nodeRoleGirl: girl, nodeRoleGirlHeart: heart } = this;
    this._bHeatLeave = true;
    this._shopping?.stop();
    this.nodeRoleGirlSpine.setScale(-1, 1);
    heart.moveInto(this.nodeResource);
    cutScene(
      this,
      meanwhile(on(heart, all(scaleTo(1, 1.8), fadeOut(1)), destroySelf())),
      face(girl, 'right'),
      meanwhile(say(girl, '突然没心情了……')),
      later(() => walkTo(girl, mgrDirector.fullWidth / 2 + 100)),
      vanish(girl),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    this.updatePos();
  }

  /** She is always at his height: there is no jumping over her. */
  updatePos(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeAllMonster: idlers } = this;
    girl.y = Math.max(hero.y, GROUND_Y);
    if (this._bHeatLeave) return;
    const front = girl.x - girl.width / 2;
    const bAtIdlers = front <= idlers.x + idlers.width / 2 && girl.y < idlers.y + idlers.height;
    if (bAtIdlers) this.playMonsterAction();
    if (this._bMeet) this._dragAlong();
    else if (front <= hero.x + hero.width / 2) this._catch();
  }

  private _catch(): void {
    this._bMeet = true;
    this._heart.enabled = false;
    cutScene(this, lockHero(), knockDown(this.nodeRole));
  }

  private _dragAlong(): void {
    const { nodeRole: hero, nodeRoleGirl: girl } = this;
    const behind = girl.x + (girl.width + hero.width) / 2 - GRIP;
    if (hero.x <= behind) return;
    hero.x = behind;
    turnTo(hero, -1);
  }

  playMonsterAction(): void {
    if (this._bMonsterAction) return;
    this._bMonsterAction = true;
    setBodily(this.nodeAllMonster, false);
    cutScene(
      this,
      hit(this.nodeRoleGirl, { x: -100 }),
      sound(FLING_SOUND),
      ...this.nodeAllMonster.children.map((idler) => fling(idler, FLUNG)),
    );
  }
}
