import {
  all,
  call,
  delay,
  later,
  moveBy,
  type Node,
  on,
  put,
  quadIn,
  quadOut,
  rotateTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDoor } from '@/level/components/GameDoor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  freeHero,
  lockHero,
  onTap,
  Remarks,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SPLASH_SOUND = 127;
const RATTLE_SOUND = 226;
/** Pixels from its middle within which somebody stands before a door. */
const DOORWAY = 45;
/** What he thinks of a crate that is tapped. */
const KNOCKED = ['咣当……\n钥匙在里头', '敲不开，\n得举高了摔'];

/** 紧急出口. The crate holds the key to the leftmost lock, and that door only leads back. So that door has to go first. */
export class map049 extends mapBase {
  nodeAfloat = bind();
  nodeBox = bind();
  nodeDoor1Spine = bind(GameDoor);
  nodeDoorBegin = bind();
  nodeDoorBeginSpine = bind(GameDoor);
  nodeDoorEnd = bind(GameDoorEnd);
  nodeDoorFalse1 = bind();
  nodeGroud = bind();
  nodeKey = bind();
  nodeKey1 = bind();

  private _bOnHisWay = false;
  private _bWrongKey = false;
  private readonly _knocked = new Remarks(KNOCKED);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.keyOpenDoor1]]: this.onMsgGameKeyOpenDoor1,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
    this.nodeDoorFalse1.on(TRIED, () => remark(this.nodeRole, '它有轮子，我来推'));
    this.nodeDoorBegin.children[0].on(TRIED, () => this._refuseEntry());
    this.find('nodeDoorFalse')!.on(TRIED, () => this._turnAway());
    onTap(this.nodeBox, () => this._rattle());
    this._toppleAtTheEdge(this.nodeDoorFalse1);
    cutScene(
      this,
      until(() => this._isAtTheStart),
      call(() => this._refuseEntry()),
    );
  }

  /** He has come back to the door without a lock, and waits. */
  private get _isAtTheStart(): boolean {
    const { nodeRole: hero, nodeDoorBegin: door } = this;
    return !this._role.bMoving && Math.abs(hero.x - door.x) < DOORWAY;
  }

  private _refuseEntry(): void {
    // Beside his head, or it would seem to be his own thought.
    const how = { at: { x: -36, y: 125 }, toThe: 'left' } as const;
    remark(this.nodeDoorBegin, '我只管出，\n不管进！', 1.6, how);
  }

  /** At the locked exit. */
  private _turnAway(): void {
    if (this.nodeKey.getComponent(GameKey)!.bTake) return;
    const isKeySpent = this.find('door1')!.active;
    remark(
      this.nodeRole,
      isKeySpent ? startOver('钥匙开了别的门，\n重来吧') : '紧急出口……\n还上锁？',
    );
  }

  /** Knocking doesn't open it. */
  private _rattle(): void {
    mgrSound.play(RATTLE_SOUND);
    this._knocked.by(this.nodeRole);
  }

  private get _cliff(): number {
    return this.nodeGroud.x - this.nodeGroud.width / 2;
  }

  private get _isDoorGone(): boolean {
    return this.nodeDoorFalse1.x < this._cliff;
  }

  /** The only crate can't be lost in the sea. */
  override update(dt: number): void {
    super.update(dt);
    if (this._role) this.nodeBox.x = Math.max(this.nodeBox.x, this._cliff);
  }

  /** The hero stops short, or he would follow the door. */
  private _toppleAtTheEdge(door: Node): void {
    cutScene(
      this,
      until(() => this._isDoorGone),
      call(() => setBodily(door, false)),
      call(() => {
        this.controls.release('left');
        remark(door, '我一定会\n回来的——', 0.7, { toThe: 'right' });
      }),
      on(door, all(rotateTo(0.7, 100), moveBy(0.7, -30, -400).ease(quadIn))),
      sound(SPLASH_SOUND),
      later(() =>
        this._bWrongKey ? say(this.nodeRole, startOver('箱子砸早了，重来吧'), { hold: 2 }) : null,
      ),
    );
  }

  /** It keeps its word. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeAfloat: door } = this;
    cutScene(this, delay(0.6), appear(door), on(door, moveBy(4, -345, 0).ease(quadOut)));
  }

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    this._bWrongKey = !this._isDoorGone;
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
    if (this._bOnHisWay) return;
    this._bOnHisWay = true;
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
      call(() => void (this._bOnHisWay = false)),
      say(hero, ['怎么又回来了？', startOver('钥匙白费了，重来吧')]),
    );
  }
}
