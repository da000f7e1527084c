import { call, delay, type Node, until, type Vec2 } from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { type CutScene, cutScene, onTap, rattle, remark } from '@/level/kit';
import { bodyOf, DOWN, placesOf, UfoLevel } from '@/stages/line/kit';

/** Beside the door: the name of the house stays in sight. */
const UNDER_THE_SIGN = { at: { x: -56, y: 80 }, toThe: 'left' } as const;
/** x left of which it has fallen off the mountain. */
const CLIFF = -380;
/** x from which nothing but a stroke stops him on his way to the door, and no push gets him past it. */
const DOWNHILL = 0;
/** x from which the egg leans on the door. */
const AT_THE_DOOR = 260;
/** px/s at which it is seen to roll back. */
const ROLLS_BACK = -20;
/** Seconds for which the countdown rests there, and after which somebody inside wonders. */
const DOORSTEP = { patience: 30, asksEvery: 8 };
/** Seconds in which whoever leans on the door is in, once it is open. */
const COMES_IN = 1;
/** What is said behind the door to who knocks too little, or too slowly. */
const TOO_SLOW = ['有人？……哦，是风', '连着敲，咚咚咚！'];

/** His advice to who has knocked in the attempt before, but not got him in. */
const GREETED = '会敲门了，就差滚进去';

/** A push gets the egg to the door, but not through it: one knocks first. */
export class map3025 extends UfoLevel {
  nodeDoorEnd = bind();
  nodeDoorKnock = bind();
  nodePhysicLine = bind();

  override complaint = '线挡路了！重来吧';
  override advice = '到别人家，先要干什么？';
  override taunt = ['CC_nodeDoorKnock', '招呼都不打一声？', UNDER_THE_SIGN] as const;
  override cheer = ['CC_nodeDoorEnd', '懂礼貌的蛋，请坐', UNDER_THE_SIGN] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 1000 };

  /** Somebody in there listens whether there is more to come. */
  private _listening: CutScene | null = null;
  private readonly _strokes: Node[] = [];
  private _slowKnocks = 0;
  /** Seconds that he has spent before the door. */
  private _waited = 0;
  /** He has knocked as one should. */
  private _bGreeted = false;
  /** The door has been open for a while, but a stroke lies between him and it. */
  private _bKeptOut = false;

  override init(): void {
    if (this.kept) this.advice = GREETED;
    this.kept = undefined;
    onTap(this.nodeDoorKnock, () => this._listen());
    registerTouchHandler(this.nodeDoorKnock, (event) => {
      if (event.isPull()) remark(this.nodeDoorKnock, '别拽！斯文点~', 1.6, UNDER_THE_SIGN);
    });
    this.useOwnSurface(this.nodePhysicLine);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** Who has knocked doesn't hear in the next attempt that he didn't. */
  override get bMissTold(): boolean {
    return super.bMissTold || this._bGreeted;
  }

  override onStroke(stroke: Node): void {
    this._strokes.push(stroke);
  }

  override onFirstStroke(): void {
    cutScene(
      this,
      until(() => this._isTurnedBack()),
      call(() => remark(this.nodeRole, '咦，被线弹回来了！')),
    );
  }

  /** A stroke is in his way, off which he may bounce for long. */
  private _isTurnedBack(): boolean {
    const { nodeRole: hero, nodeDoorKnock: door } = this;
    if (hero.x < DOWNHILL || bodyOf(hero).linearVelocity.x > ROLLS_BACK) return false;
    const isAhead = ({ x }: Vec2) => x > hero.worldPosition.x && x < door.worldPosition.x;
    return this._strokes.some((stroke) => placesOf(stroke).some(isAhead));
  }

  override invite(): string {
    return this.nodeRole.x < DOWNHILL ? '没人推我，再画一笔？' : '';
  }

  /** At the door he may still be let in. */
  override isHopeless(): boolean {
    return this.nodeRole.x < AT_THE_DOOR || this._bKeptOut;
  }

  /** Nobody has to find out in a hurry what good manners are. */
  override holdSecond(bShown: boolean): boolean {
    if (this.isDown || this.isHopeless() || this._waited === DOORSTEP.patience) {
      return super.holdSecond(bShown);
    }
    this._waited++;
    if (this._waited % DOORSTEP.asksEvery === 0) {
      remark(this.nodeDoorKnock, '门外那位，招呼呢？', 2, UNDER_THE_SIGN);
    }
    if (bShown) this.restartLastSeconds();
    return true;
  }

  private _listen(): void {
    const door = this.nodeDoorKnock;
    if (this._listening?.isPlaying || !door.active) return;
    const { limitTime } = door.getComponent(GameClickTimeCount)!;
    const ask = () => {
      const line = TOO_SLOW[Math.min(this._slowKnocks, TOO_SLOW.length - 1)];
      if (remark(door, line, 2, UNDER_THE_SIGN)) this._slowKnocks++;
    };
    this._listening = cutScene(this, delay(limitTime), call(ask));
  }

  /** No shark tells him that he went the wrong way. */
  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    if (this.nodeRole.x > CLIFF) return;
    const door = this.nodeDoorKnock.active ? this.nodeDoorKnock : this.nodeDoorEnd;
    remark(door, '喂！门在这边！', 1.6, UNDER_THE_SIGN);
  }

  /** Three knocks. */
  onMsgGameMap1(): void {
    this._listening?.stop();
    if (!this.nodeDoorKnock.active) return;
    this._bGreeted = true;
    this.kept = true;
    this.nodeDoorKnock.active = false;
    this.nodeDoorEnd.active = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
    remark(this.nodeDoorEnd, '请进！');
    cutScene(
      this,
      delay(COMES_IN),
      call(() => {
        this._bKeptOut = true;
      }),
    );
  }

  /** The egg has bumped into the door. */
  onMsgGameMap2(): void {
    if (!this.nodeDoorKnock.active) return;
    rattle(this.nodeDoorKnock);
    const line = this._slowKnocks > 0 ? '别撞呀，连敲三下就开' : '谁在撞门？真没礼貌！';
    remark(this.nodeDoorKnock, line, 2.5);
  }
}
