import { all, call, delay, Label, type Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  carriedBy,
  carry,
  cutScene,
  hopTo,
  onTap,
  rattle,
  sound,
  standsAt,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { showLevelTip, UNDERFOOT } from '@/level/showLevelTip';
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
  _company: Coworker[] = [];
  private _companyCount = 0;
  private _entrance: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._company = this.getComponentsInChildren(Coworker);
    this.refreshBlockCount();
    this.nodePlatform.onStartRotate = () => this.refreshBlockCount();
    this.nodePlatform.onLocked = () => this._rollOver();
    onTap(this.nodeDoorFalse.node, () => this.onTouchDoorFalse());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    this.refreshPos(this.nodeRole);
    for (const coworker of this._company) {
      if (coworker.node.active) this.refreshPos(coworker.node, coworker);
    }
  }

  // --- carrying

  refreshPos(who: Node, coworker?: Coworker): void {
    if (standsAt(who, this.nodeBlockStart.node)) this.takeBlock(who, coworker);
    else if (standsAt(who, this.nodeBlockEnd.node)) this.putBlock(who, coworker);
  }

  takeBlock(who: Node, coworker?: Coworker): void {
    if (carriedBy(who) || this.nodePlatform._bStartRotate) return;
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
    const left = this.nodePlatform._bStartRotate ? 0 : BRICKS - this.takeBlockCount;
    this.labelCount.text = `剩余：\n${left}`;
  }

  onTouchDoorFalse(): void {
    const coworker = this._company[this._companyCount];
    if (this._entrance?.isPlaying || !coworker) {
      wobble(this.nodeDoorFalse.node);
      return;
    }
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

  // --- knocking off

  private _rollOver(): void {
    cutScene(
      this,
      sound(SOUND.roll),
      ...this.nodePlatform.rollDown(this.nodeBlockEnd.node.x),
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
    if (this._mayGoHome) showLevelTip('工作完成，可以回家了~', UNDERFOOT);
  }

  onMsgGameMap1(): void {
    if (this._mayGoHome) {
      cutScene(this, vanish(this.nodeBar), win());
      return;
    }
    rattle(this.nodeDoorEnd);
    showLevelTip('搬完砖才能回家哦~');
  }
}
