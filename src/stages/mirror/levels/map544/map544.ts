import {
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  RigidBody,
} from '@/engine';
import { bind, registerTouchHandler, Tools, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { burst } from '@/level/components/drops';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  freeHero,
  GROUND_Y,
  lockHero,
  overlaps,
  pose,
  relax,
  remark,
  say,
  setBodily,
  sound,
  startOver,
} from '@/level/kit';
import { PIT } from './Returning';

/** Seconds after a tap in which the door takes no other. */
const TAP_LOCK = 0.5;
/** Between these the hero can get behind the safe. */
const SAFE_RANGE = { from: -265, to: PIT.to - 50 };
const SOUND = { burst: 107, thud: 134 };

/** 钥匙在最安全的地方: in a safe, in a crate. What falls into the pit comes down from the sky, and a door is heavy. */
export class map544 extends mapBase {
  nodeBaoXianXiang = bind();
  nodeDoorBegin = bind(GameDoor);
  nodeDoorItem = bind();
  nodeDoorItemSpine = bind(GameDoor);
  nodeKey = bind();
  nodeLieFeng = bind();

  private _bTouched = false;
  private _bDoorOver = false;
  private _bTravels = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    registerTouchHandler(this.nodeDoorItem, (event) => {
      if (event.isClick()) this.onToucghDoorItem();
      else if (event.name === 'ended' || event.name === 'cancelled') remark(hero, '太重了，拎不动');
    });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
    });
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
