import { all, clone, delay, easeIn, Skeleton, scaleTo, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  animate,
  appear,
  cutScene,
  GROUND_Y,
  remark,
  type Saying,
  say,
  sound,
  startOver,
  TRIED,
} from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { Padlock } from './Padlock';

const LOCK_SOUND = 226;
/** Its boasts leave lock and crate in sight. */
const ASIDE: Saying = { hold: 1.6, below: true, toThe: 'left' };
const SAYS = {
  relocked: '嘿嘿，再锁一把！',
  poked: '略略略~',
  trodden: '踩我？\n你还不够硬~',
  knockedOut: '好多星星……',
  wasted: startOver('箱子没了……重来吧'),
  outOfPlace: startOver('箱子掉下去了……\n重来吧'),
};

/** 调皮的门 For every lock that is pulled off, the door has another. Until a crate lands on its head. */
export class map509 extends mapBase {
  nodeBlock = bind();
  nodeBox = bind(GameBoxFall);
  nodeBoxBad = bind();
  nodeDoorEnd = bind(Skeleton);
  nodeLock = bind();
  nodeLockParent = bind();
  nodeXY = bind();

  /** The door is knocked out. */
  _bMonsterDead = false;
  private _bBoxDown = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const door = this.nodeDoorEnd.node;
    animate(door, 'idle2');
    door.on(TRIED, () => remark(door, this._bMonsterDead ? SAYS.knockedOut : SAYS.poked));
    this._hang(this.nodeLock.getComponent(Padlock)!);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
    });
  }

  // --- the locks

  private _hang(lock: Padlock): void {
    lock.onPulledOff = () => {
      if (this._bMonsterDead) this.nodeBlock.active = false;
      else this._lockAgain(lock);
    };
  }

  private _lockAgain(old: Padlock): void {
    const door = this.nodeDoorEnd.node;
    const lock = clone(old.node);
    const padlock = lock.getComponent(Padlock)!;
    padlock._bCanMove = false;
    this._hang(padlock);
    lock.active = false;
    this.nodeLockParent.addChild(lock);
    animate(door, 'shangsuo', 'idle2');
    cutScene(this, delay(0.5), sound(LOCK_SOUND), appear(lock), say(door, SAYS.relocked, ASIDE));
  }

  // --- the crate

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bBoxDown) return;
    const box = this.nodeBox.node;
    this._bBoxDown = box.active && box.y < 0;
    if (this._bBoxDown) cutScene(this, say(this.nodeRole, SAYS.outOfPlace, { hold: 2.5 }));
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const other = payload!.otherCollider!.node;
    if (this._bMonsterDead || !mgrGame.isAtBottom(other, this.nodeBlock)) return;
    if (other === this.nodeRole) remark(this.nodeDoorEnd.node, SAYS.trodden);
    else if (other === this.nodeBox.node) this._knockOut();
  }

  private _knockOut(): void {
    this._bMonsterDead = true;
    this.nodeBox.doBroken();
    this.nodeXY.active = true;
    animate(this.nodeDoorEnd.node, 'timen', 'idle');
  }

  onMsgGameMap2(): void {
    if (!mgrGame.isAtBottom(this.nodeRole, this.nodeBox.node)) return;
    this.nodeBox.doBroken();
    cutScene(this, say(this.nodeRole, SAYS.wasted, { hold: 2.5 }));
  }

  onMsgGameBoxFall(): void {
    const { nodeBoxBad: heap } = this;
    heap.position = this.nodeBox.node.position;
    heap.scale = 0;
    heap.active = true;
    heap.runAction(all(scaleTo(0.1, 1), tweenTo(0.5, { y: GROUND_Y }).ease(easeIn(1.5))));
  }
}
