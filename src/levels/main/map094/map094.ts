import {
  type Action,
  call,
  delay,
  fadeOut,
  later,
  meanwhile,
  on,
  put,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  face,
  freeHero,
  GROUND_Y,
  hush,
  lockHero,
  onTap,
  remark,
  standsAt,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { Elevator } from './Elevator';

/** Seconds for which an elevator stands open. */
const STAY = 3;
/** How passengers get off: pixels to the right, seconds for that, and seconds between two of them. */
const LEAVING = { way: 640, seconds: 2, gap: 0.5 };
const OVERLOAD_SOUND = 201;

/** 早高峰现状. The elevator is always full. One floor down everybody gets off. */
export class map094 extends mapBase {
  nodeDt1 = bind(Elevator);
  nodeDt2 = bind(Elevator);
  nodeLightRed = bind();
  nodeRoleParent = bind();
  nodeBtnPos = bind();
  buttonDT = bind(ActionPad, this.onTouchButtonDT);
  nodeDoor1 = bind(GameDoor);
  nodeDoor2 = bind(GameDoor);
  nodeGreeter = bind();

  private _bUpstairs = true;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    this.buttonDT.showWhile(() => standsAt(hero, this.nodeBtnPos, hero.width / 2));
    for (const door of [this.nodeDoor1, this.nodeDoor2]) onTap(door.node, () => door.doOpen());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this.refreshGame();
  }

  refreshGame(): void {
    this.nodeLightRed.active = this._bInDt;
    if (this._bInDt && this._bUpstairs && this.nodeDt1.isOpen) startLoop(this, OVERLOAD_SOUND);
    else stopLoop(this, OVERLOAD_SOUND);
    if (this.controls.isHeld) return;
    if (this._bUpstairs) this.tryMoveCamara(this.nodeDoor1, this.nodeDoor2);
    else this.tryMoveCamara(this.nodeDoor2, this.nodeDoor1);
  }

  onMsgGameMap2(): void {
    remark(this.nodeGreeter, '欢迎来到\nQuibbet大厦', 1);
  }

  // --- the elevators

  /** Only x counts: whoever stands right below it holds it up, too. */
  private get _bInDt(): boolean {
    return this.nodeDt1.spans(this.nodeRole);
  }

  onTouchButtonDT(): void {
    if (this._bUpstairs) {
      this.nodeDt1.openDT([delay(STAY), this._waitUntilHeIsOut()]);
      return;
    }
    const stay = [call(() => this.leaveRole()), delay(STAY), call(() => this._takeHimAlong())];
    this.nodeDt2.openDT(stay, () => {
      if (this._bEnd) cutScene(this, win());
    });
  }

  private _waitUntilHeIsOut(grace = 0): Action {
    return later(() => (this._bInDt ? [delay(1), this._waitUntilHeIsOut(0.5)] : delay(grace)));
  }

  leaveRole(): void {
    const { way, seconds, gap } = LEAVING;
    const { passengers } = this.nodeDt2;
    for (const [i, who] of passengers.entries()) {
      who.moveInto(this.nodeRoleParent);
      const wait = delay((passengers.length - 1 - i) * gap);
      cutScene(this, wait, walkTo(who, who.x + way, { seconds }), vanish(who));
    }
  }

  private _takeHimAlong(): void {
    if (this._bUpstairs || !this.nodeDt2.spans(this.nodeRole)) return;
    this._bEnd = true;
    this.disableRoleMove();
    this.nodeRole.moveInto(this.nodeDt2.cabin);
  }

  // --- the stairs

  tryMoveCamara(from: GameDoor, to: GameDoor): void {
    const hero = this.nodeRole;
    if (!from.bOpened || !standsAt(hero, from.node, (hero.width + from.node.width) / 2)) return;
    cutScene(
      this,
      lockHero(),
      hush(hero),
      meanwhile(on(hero, fadeOut(0.3))),
      walkTo(hero, from.node, { seconds: 0.3 }),
      on(this.getCameraNode(), tweenTo(0.5, { y: to.node.y - GROUND_Y })),
      call(() => {
        from.doClose();
        to.doOpen();
      }),
      delay(0.3),
      call(() => to.doClose()),
      face(hero, 'right'),
      on(hero, put({ ...to.node.position, opacity: 255 })),
      on(this._role.spineRef, put({ scale: 0 }), scaleTo(0.1, 1)),
      call(() => (this._bUpstairs = !this._bUpstairs)),
      freeHero(),
    );
  }
}
