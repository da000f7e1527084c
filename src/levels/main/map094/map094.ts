import {
  type Action,
  call,
  delay,
  fadeOut,
  Label,
  later,
  meanwhile,
  on,
  put,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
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
  play,
  remark,
  say,
  standsAt,
  TRIED,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { BUTTON_X, Elevator, LEAF } from './Elevator';

/** Seconds for which an elevator stands open. */
const STAY = 3;
/** How passengers get off: pixels to the right, seconds for that, and seconds between two of them. */
const LEAVING = { way: 640, seconds: 2, gap: 0.5 };
const OVERLOAD_SOUND = 201;
/** Who speaks in there leaves the red lamp above the doors in sight. */
const BESIDE_THE_LAMP = { at: { x: 74, y: 70 }, toThe: 'right' } as const;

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
  nodeNotice = bind();
  nodeCook = bind();
  nodeCounter = bind();

  private _bUpstairs = true;
  private _bRoleLocked = false;
  private _bAtDoor = false;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    this.buttonDT.showWhile(() => standsAt(hero, this.nodeBtnPos, hero.width / 2));
    for (const door of [this.nodeDoor1, this.nodeDoor2]) onTap(door.node, () => door.doOpen());
    for (const { node } of [this.nodeDt1, this.nodeDt2])
      node.find('call')!.on(TRIED, () => this._tryWallButton());
    cutScene(this, delay(0.6), say(hero, '要迟到了，得坐上电梯！', { hold: 2 }));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this.refreshGame();
  }

  refreshGame(): void {
    this.nodeBtnPos.x = this._callSpot;
    this.nodeLightRed.active = this._bInDt;
    if (this._bInDt && this.nodeDt1.isOpen) startLoop(this, OVERLOAD_SOUND);
    else stopLoop(this, OVERLOAD_SOUND);
    if (this._bRoleLocked) return;
    if (this._bUpstairs) this.tryMoveCamara(this.nodeDoor1, this.nodeDoor2);
    else this.tryMoveCamara(this.nodeDoor2, this.nodeDoor1);
  }

  onMsgGameMap2(): void {
    cutScene(this, hush(this.nodeRole));
    remark(this.nodeGreeter, '欢迎来到\nQuibbet大厦', 1);
  }

  // --- the elevators

  /** The call button is within his reach from beside it up to the far post of the doors. */
  private get _callSpot(): number {
    const shaft = this.nodeDt1.node.x;
    return Tools.clampf(this.nodeRole.x, shaft + BUTTON_X, shaft + LEAF);
  }

  private get _bInDt(): boolean {
    return this._bUpstairs && this.nodeDt1.spans(this.nodeRole);
  }

  onTouchButtonDT(): void {
    if (this._bUpstairs) {
      const refuse = call(() =>
        remark(this.nodeDt1.passengers[0], '满啦！\n一楼才下', 2, BESIDE_THE_LAMP),
      );
      this.nodeDt1.openDT([refuse, delay(STAY), this._waitUntilHeIsOut()]);
      return;
    }
    const stay = [call(() => this.leaveRole()), delay(STAY), call(() => this._takeHimAlong())];
    this.nodeDt2.openDT(stay, () => {
      if (this._bEnd) cutScene(this, win());
    });
  }

  /** Up there the doors open again, and he is on time. */
  override celebrateWin(): void {
    super.celebrateWin();
    this._furnishOffice();
    cutScene(this, delay(0.6), this.nodeDt2.arrive('9F'), play(this.nodeRole, 'dance'));
  }

  /** Nobody serves breakfast up there. */
  private _furnishOffice(): void {
    this.nodeCook.active = this.nodeCounter.active = false;
    this.nodeNotice.getComponentInChildren(Label)!.text = '打卡处';
  }

  override get winView(): WinView {
    return { at: this.nodeDt2.node, above: 110, width: 500 };
  }

  private _tryWallButton(): void {
    if (this.buttonDT.shown) this.onTouchButtonDT();
    else remark(this.nodeRole, '够不着，走到跟前再按');
  }

  private _waitUntilHeIsOut(grace = 0): Action {
    return later(() => {
      if (!this._bInDt) return delay(grace);
      remark(this.nodeDt1.passengers[0], '超载啦，\n快下去！', undefined, BESIDE_THE_LAMP);
      return [delay(1), this._waitUntilHeIsOut(0.5)];
    });
  }

  leaveRole(): void {
    const { way, seconds, gap } = LEAVING;
    const { passengers } = this.nodeDt2;
    // They run past the food.
    if (passengers.length > 0) remark(this.nodeCook, '先洗手！\n水池在右边', 2.4);
    for (const [i, who] of passengers.entries()) {
      who.moveInto(this.nodeRoleParent);
      const wait = delay((passengers.length - 1 - i) * gap);
      cutScene(this, wait, walkTo(who, who.x + way, { seconds }), vanish(who));
    }
  }

  private _takeHimAlong(): void {
    if (this._bUpstairs || !this.nodeDt2.spans(this.nodeRole)) return;
    this._bEnd = this._bRoleLocked = true;
    this.disableRoleMove();
    this.nodeRole.moveInto(this.nodeDt2.cabin);
  }

  // --- the stairs

  /** Other doors open by themselves, so he says that this one doesn't. */
  private _waitAtShutDoor({ node: door }: GameDoor): void {
    const bWasThere = this._bAtDoor;
    this._bAtDoor = standsAt(this.nodeRole, door);
    if (this._bAtDoor && !bWasThere) remark(this.nodeRole, '门关着，点一下试试');
  }

  tryMoveCamara(from: GameDoor, to: GameDoor): void {
    const hero = this.nodeRole;
    if (!from.bOpened) {
      this._waitAtShutDoor(from);
      return;
    }
    if (!standsAt(hero, from.node, (hero.width + from.node.width) / 2)) return;
    const figure = this._role.spineRef;
    this._bRoleLocked = this._bAtDoor = true;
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
      on(figure, put({ scale: 0 }), scaleTo(0.1, 1)),
      freeHero(),
      call(() => {
        this._bUpstairs = !this._bUpstairs;
        this._bRoleLocked = false;
      }),
    );
  }
}
