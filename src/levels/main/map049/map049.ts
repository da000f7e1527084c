import { all, call, delay, later, moveBy, on, put, quadIn, rotateTo, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDoor } from '@/level/components/GameDoor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  cutScene,
  freeHero,
  lockHero,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
} from '@/level/kit';

const SPLASH_SOUND = 127;

/** 紧急出口. The crate holds the key to the leftmost lock, and that door only leads back. So that door has to go first. */
export class map049 extends mapBase {
  nodeBox = bind();
  nodeDoor1Spine = bind(GameDoor);
  nodeDoorBegin = bind();
  nodeDoorBeginSpine = bind(GameDoor);
  nodeDoorEnd = bind(GameDoorEnd);
  nodeDoorFalse1 = bind();
  nodeGroud = bind();
  nodeKey = bind();
  nodeKey1 = bind();

  private _bWrongKey = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.keyOpenDoor1]]: this.onMsgGameKeyOpenDoor1,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
    this.find('nodeDoorFalse')!.on(TRIED, () => this._missKey());
    this._toppleAtTheEdge();
  }

  private get _cliff(): number {
    return this.nodeGroud.x - this.nodeGroud.width / 2;
  }

  get isDoorGone(): boolean {
    return this.nodeDoorFalse1.x < this._cliff;
  }

  /** The only crate can't be lost in the sea. */
  override update(dt: number): void {
    super.update(dt);
    this.nodeBox.x = Math.max(this.nodeBox.x, this._cliff);
  }

  /** The hero stops short, or he would follow the door. */
  private _toppleAtTheEdge(): void {
    const door = this.nodeDoorFalse1;
    cutScene(
      this,
      until(() => this.isDoorGone),
      call(() => setBodily(door, false)),
      call(() => this.controls.release('left')),
      on(door, all(rotateTo(0.7, 100), moveBy(0.7, -30, -400).ease(quadIn))),
      sound(SPLASH_SOUND),
      later(() =>
        this._bWrongKey ? say(this.nodeRole, startOver('箱子砸早了，重来吧'), { hold: 2 }) : null,
      ),
    );
  }

  /** He is at the locked exit. */
  private _missKey(): void {
    const isKeySpent = this.find('door1')!.active;
    if (isKeySpent) remark(this.nodeRole, startOver('钥匙开了别的门，\n重来吧'));
  }

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    this._bWrongKey = !this.isDoorGone;
    const key = this._bWrongKey ? this.nodeKey1 : this.nodeKey;
    key.setPosition(crate.x, crate.y + key.height / 2);
    key.active = true;
  }

  onMsgGameKeyOpenDoor1(payload?: TriggerPayload): void {
    const key = payload!.selfCollider!.node;
    const { nodeDoorFalse, nodeDoorEnd } = key.getComponent(GameKey)!;
    nodeDoorEnd!.worldPosition = nodeDoorFalse!.worldPosition;
    // The key goes on to fade the locked door, and the exit must be shown before it can open.
    cutScene(
      this,
      delay(0),
      call(() => {
        nodeDoorFalse!.stopAllActions();
        nodeDoorFalse!.active = false;
        if (key === this.nodeKey) this.nodeDoorEnd.doOpen();
      }),
    );
  }

  /** The hero has walked into the wrong door. */
  onMsgGameMap1(): void {
    if (this.controls.isHeld) return;
    const { nodeRole: hero, nodeDoor1Spine: wrong, nodeDoorBeginSpine: start } = this;
    cutScene(
      this,
      lockHero(),
      call(() => wrong.doOpen()),
      delay(0.1),
      on(hero, put({ opacity: 0 })),
      call(() => wrong.doClose()),
      delay(0.2),
      call(() => start.doOpen()),
      delay(0.2),
      on(hero, put({ opacity: 255, ...this.nodeDoorBegin.position })),
      freeHero(),
      delay(0.2),
      call(() => start.doClose()),
      say(hero, ['怎么又回来了？', startOver('钥匙白费了，重来吧')]),
    );
  }
}
