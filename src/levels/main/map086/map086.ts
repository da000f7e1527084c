import { all, call, delay, Label, type Node, on, put } from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  carriedBy,
  carry,
  cutScene,
  hopTo,
  lastWord,
  onTap,
  rattle,
  remark,
  sound,
  standsAt,
  TRIED,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { Coworker } from './Coworker';
import { Pile } from './Pile';
import { Platform } from './Platform';

const BRICKS = 10000;
const SOUND = { take: 121, put: 120, roll: 145, arrive: 134 };

/** 搬砖吧Quibbet！ Nobody carries 10000 bricks. But they stand on wheels, and the wheels on a seesaw. */
export class map086 extends mapBase {
  nodeBlockStart = bind(Pile);
  nodeBlockEnd = bind(Pile);
  nodePlatform = bind(Platform);
  nodeDoorFalse = bind(GameDoor);
  nodeDoorEnd = bind();
  nodeBar = bind();
  labelCount = bind(Label);

  takeBlockCount = 0;
  private _bBlockStartFinished = false;
  private _company: Coworker[] = [];
  private _companyCount = 0;
  private _entrance: CutScene | null = null;
  private _bAtHut = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._company = this.getComponentsInChildren(Coworker);
    this.refreshBlockCount();
    this.nodePlatform.onStartRotate = () => this.refreshBlockCount();
    this.nodePlatform.onLocked = () => this._rollOver();
    onTap(this.nodeDoorFalse.node, () => this.onTouchDoorFalse());
    this.nodeBlockStart.node.on(TRIED, () => {
      if (!this.nodePlatform.isTilted) remark(this.nodeRole, '推不动！要是有个坡就好了');
    });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    this.refreshPos(this.nodeRole);
    this._refreshHut();
    for (const coworker of this._company) {
      if (coworker.node.active) this.refreshPos(coworker.node, coworker);
    }
  }

  // --- carrying

  refreshPos(who: Node, coworker?: Coworker): void {
    if (this.nodeBlockStart.isReachedBy(who)) this.takeBlock(who, coworker);
    else if (this.nodeBlockEnd.isReachedBy(who)) this.putBlock(who, coworker);
  }

  takeBlock(who: Node, coworker?: Coworker): void {
    if (carriedBy(who) || this.nodePlatform.isTilted) return;
    const brick = this.nodeBlockStart.nextBrick();
    if (!brick) return;
    this.takeBlockCount++;
    this.refreshBlockCount();
    const turn = call(() => coworker?.deliver());
    cutScene(this, sound(SOUND.take), all(carry(who, brick), turn));
  }

  putBlock(who: Node, coworker?: Coworker): void {
    const brick = carriedBy(who);
    if (!brick) return;
    const turn = call(() => coworker?.fetch());
    cutScene(
      this,
      sound(SOUND.put),
      all(hopTo(brick, this.nodeBlockEnd.nextSlot()), turn),
      call(() => this._tellIfDone()),
    );
  }

  refreshBlockCount(): void {
    const left = this.nodePlatform.isTilted ? 0 : BRICKS - this.takeBlockCount;
    this.labelCount.text = `剩余：\n${left}`;
  }

  onTouchDoorFalse(): void {
    const coworker = this._company[this._companyCount];
    if (this._entrance?.isPlaying || !coworker) return;
    this._companyCount++;
    coworker.speed = this._role.moveSpeed1;
    this._entrance = cutScene(
      this,
      call(() => this.nodeDoorFalse.doOpen()),
      delay(0.3),
      appear(coworker.node),
      call(() => coworker.fetch()),
      delay(0.3),
      call(() => this.nodeDoorFalse.doClose()),
    );
  }

  /** It looks like the way home, and lies much nearer. */
  private _refreshHut(): void {
    const bWasThere = this._bAtHut;
    this._bAtHut = standsAt(this.nodeRole, this.nodeDoorFalse.node);
    if (!this._bAtHut || bWasThere) return;
    if (this.nodePlatform.isTilted) remark(this.nodeRole, '这是工友宿舍，我家在右边！');
    else if (this._companyCount === 0) remark(this.nodeRole, '工友都在屋里，敲敲门？');
  }

  // --- knocking off

  private _rollOver(): void {
    cutScene(
      this,
      sound(SOUND.roll),
      on(this.nodeBlockStart.node, this.nodePlatform.rollDown(this.nodeBlockEnd.node.x)),
      sound(SOUND.arrive),
      call(() => {
        this._bBlockStartFinished = true;
        this._tellIfDone();
      }),
    );
  }

  private get _mayGoHome(): boolean {
    const bDone = this._bBlockStartFinished || this.takeBlockCount >= BRICKS;
    return bDone && !carriedBy(this.nodeRole);
  }

  private _tellIfDone(): void {
    if (this._mayGoHome) remark(this.nodeRole, '工作完成，可以回家了~', 2);
  }

  onMsgGameMap1(): void {
    if (this._mayGoHome) {
      cutScene(this, vanish(this.nodeBar), win());
      return;
    }
    rattle(this.nodeDoorEnd);
    remark(this.nodeDoorEnd, '搬完砖才能回家哦~');
  }

  /** News from the office: one of his mates brings it. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: exit } = this;
    const coworker = this._company.at(-1)!;
    const { node } = coworker;
    coworker.enabled = false;
    node.stopAllActions();
    cutScene(
      this,
      delay(0.6),
      on(node, put({ x: exit.x - 420, opacity: 255 })),
      appear(node),
      walkTo(node, exit.x - 130, { speed: 320 }),
      lastWord(node, '老板说：明天\n搬两万块！', { at: { x: -34, y: 70 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 90, width: 660 };
  }
}
