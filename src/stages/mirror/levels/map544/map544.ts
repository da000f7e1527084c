import {
  bounceOut,
  call,
  delay,
  fadeIn,
  fadeOut,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  RigidBody,
  until,
} from '@/engine';
import { bind, registerTouchHandler, Tools, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { burst } from '@/level/components/drops';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  freeHero,
  GROUND_Y,
  lastWord,
  lockHero,
  onTap,
  overlaps,
  pose,
  Remarks,
  Retort,
  relax,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
  whenever,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { PIT, Returning, SKY } from './Returning';

/** Seconds after a tap in which the door takes no other. */
const TAP_LOCK = 0.5;
/** Between these the hero can get behind the safe. */
const SAFE_RANGE = { from: -265, to: PIT.to - 50 };
/** Pixels that the key jumps out from under the door, towards the pit. */
const KEY_HOP = 120;
const DOOR_WIDTH = 100;
const CRATE = ['里面咣当一声，\n硬得很！', '敲是敲不开的，\n摔一下呢？'];
/** What the crate thinks of its first landing. */
const CREAKS = '哎哟喂……\n我快散架了！';
/** The door has come down on the crate, which is still whole. */
const ON_CRATE = ['门压着它，\n想散架都散不了！', '把箱子抽出来，\n自己摔一回？'];
/** Where the spare key has been all the time: it comes when the card of the win is open. */
const SPARE = { after: 1, beside: 66, from: 330, line: '我是备用钥匙……\n是不是来晚了？' };
const SOUND = { burst: 107, thud: 134, crack: 300 };

/** 钥匙在最安全的地方: in a safe, in a crate. What falls into the pit comes down from the sky, and a door is heavy. */
export class map544 extends mapBase {
  nodeBaoXianXiang = bind();
  nodeBox = bind();
  nodeDoorBegin = bind(GameDoor);
  nodeDoorEnd = bind();
  nodeDoorItem = bind();
  nodeDoorItemSpine = bind(GameDoor);
  nodeKey = bind();
  nodeLieFeng = bind();

  private readonly _onCrate = new Remarks(ON_CRATE);
  private _bTouched = false;
  private _bDoorOver = false;
  private _bTravels = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    const crate = this.nodeBox;
    crate.addComponent(Retort, { line: CRATE, by: hero });
    onTap(crate, () => crate.emit(TRIED));
    this._letCrateArrive();
    const bush = this.find('hedge')!.children[0];
    bush.addComponent(Retort, { line: '箱子过不来，\n我能钻', by: hero });
    this.nodeBaoXianXiang.on(TRIED, () => remark(hero, '得用重东西砸开'));
    registerTouchHandler(this.nodeDoorItem, (event) => {
      if (event.isClick()) this.onToucghDoorItem();
      else if (event.name === 'ended' || event.name === 'cancelled') remark(hero, '太重了，只能推');
    });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
    });
  }

  /** Its first fall cracks it, and from then on whatever drops it breaks it: a hand or the sky. */
  private _letCrateArrive(): void {
    const { nodeBox: crate, nodeDoorItem: door } = this;
    const { context } = sceneOf(this);
    const cracks = this.find('cracks')!;
    const fall = crate.getComponent(GameBoxFall)!;
    // On the door it stays whole: what is in it would crush that.
    crate.getComponent(Returning)!.onReturn = () =>
      void (fall._bCanBroken = cracks.active && Math.abs(door.x - SKY.x) > DOOR_WIDTH);
    // Who has seen where it comes from needn't wait for it again.
    if (context.found) crate.setPosition(SKY.x, SKY.y - 150);
    cutScene(
      this,
      until(() => isOnGround(crate)),
      appear(cracks),
      sound(SOUND.crack),
      later(() => !context.found && say(crate, CREAKS, { passing: true })),
      call(() => void (context.found = true)),
      whenever(
        () => crate.active && isOnGround(crate) && standsOnTop(door, crate),
        call(() => this._onCrate.by(this.nodeRole, 1.8)),
      ),
    );
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const spare = this.find('spare')!;
    const { after, beside, from, line } = SPARE;
    const x = this.nodeDoorEnd.x - beside;
    cutScene(
      this,
      delay(after),
      on(spare, put({ x, y: GROUND_Y + from })),
      appear(spare),
      on(spare, moveTo(0.8, x, GROUND_Y + 20).ease(bounceOut)),
      sound(SOUND.thud),
      lastWord(spare, line, { at: { x: 0, y: 30 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 85, width: 680 };
  }

  onToucghDoorItem(): void {
    if (this._bTouched) return;
    const leaf = this.nodeDoorItemSpine;
    this._bTouched = true;
    if (leaf.bOpened) leaf.doClose();
    else leaf.doOpen();
    cutScene(
      this,
      delay(TAP_LOCK),
      call(() => void (this._bTouched = false)),
    );
  }

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    const safe = this.nodeBaoXianXiang;
    const x = Tools.clampf(crate.x, SAFE_RANGE.from, SAFE_RANGE.to);
    cutScene(this, on(safe, put({ x, y: Math.max(crate.y, GROUND_Y) })), appear(safe));
  }

  /** Something has touched the portable door. */
  onMsgGameMap3(payload?: TriggerPayload): void {
    const { nodeBaoXianXiang: safe, nodeDoorItem: door } = this;
    const other = payload?.otherCollider?.node;
    if (other !== safe || this._bDoorOver) return;
    if (liesOn(door, safe)) this._crackSafe();
    else if (liesOn(safe, door) && isOnGround(door)) this._crushDoor();
  }

  private _crackSafe(): void {
    const { nodeBaoXianXiang: safe, nodeKey: key } = this;
    key.setPosition(safe.x, safe.y + safe.height / 2);
    cutScene(
      this,
      call(() => burst(safe, SOUND.burst)),
      appear(key),
      on(key, jumpTo(0.4, safe.x + KEY_HOP, GROUND_Y + 50, 90)),
    );
  }

  private _crushDoor(): void {
    const { nodeDoorItem: door, nodeLieFeng: crack } = this;
    this._bDoorOver = true;
    unregisterTouchHandler(door);
    crack.x = door.x;
    cutScene(
      this,
      call(() => void (door.getComponent(RigidBody)!.type = 'static')),
      sound(SOUND.thud),
      meanwhile(on(crack, fadeIn(0.5))),
      on(door, moveBy(0.5, 0, -50)),
      say(this.nodeRole, startOver('砸反了……重来吧'), { hold: 2.5 }),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this._bTravels || this._bDoorOver || !this.nodeDoorItemSpine.bOpened) return;
    if (overlaps(this.nodeRole, this.nodeDoorItem)) this._goBackToStart();
  }

  private _goBackToStart(): void {
    const { nodeRole: hero, nodeDoorItem: door, nodeDoorBegin: start } = this;
    const setFree = (bFree: boolean) =>
      call(() => {
        this._bTravels = !bFree;
        for (const node of [hero, door]) setBodily(node, bFree);
      });
    this._bTravels = true;
    cutScene(
      this,
      lockHero(),
      setFree(false),
      pose(hero, 'walk'),
      on(hero, moveTo(0.4, door.x, door.y)),
      relax(hero),
      on(hero, fadeOut(0.3), put({ x: start.node.x, y: GROUND_Y })),
      call(() => start.doOpen()),
      delay(0.3),
      on(hero, fadeIn(0.3)),
      call(() => start.doClose()),
      setFree(true),
      freeHero(),
      say(hero, '怎么又回来了？'),
    );
  }
}

const isOnGround = ({ x, y }: Node) => Math.abs(y - GROUND_Y) < 5 && (x < PIT.from || x > PIT.to);

const liesOn = (upper: Node, lower: Node) => upper.y > lower.y + lower.height / 2;

const standsOnTop = (upper: Node, lower: Node) =>
  Math.abs(upper.x - lower.x) < DOOR_WIDTH && Math.abs(upper.y - lower.y - lower.height) < 5;
