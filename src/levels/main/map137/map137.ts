import {
  BoxCollider,
  call,
  delay,
  jumpTo,
  later,
  type Node,
  on,
  put,
  RigidBody,
  until,
} from '@/engine';
import { bind, NodeGroup } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  hit,
  hush,
  isSpeaking,
  Remarks,
  Retort,
  remark,
  say,
  setBodily,
  TRIED,
  vanish,
} from '@/level/kit';
import { Weight } from '@/level/kit/rooms';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { allLeave } from './allLeave';
import { CODE, isRight, replyTo, WRONG } from './code';
import { GlassKey } from './GlassKey';
import { hangPictures } from './gallery';
import { guardComes } from './guardComes';
import { takeTurns } from './takeTurns';

/** Pixels around the foot of the safe within which he reaches its keypad. */
const REACH = { x: 40, y: 45 };
/** Where the safe can be put: not in front of the door. */
const ROOM = { left: -280, right: 460, bottom: GROUND_Y, top: 190 };
/** Pixels: the locked door answers as soon as he stands before it. */
const DOORWAY = { width: 96 };
/** The key jumps so far to the left of the safe, and to this height. */
const KEY = { way: 300, y: -85 };
const SOUND = { smash: 107, wrong: 109 };
/** px/s at which the safe hops out of his reach and back into it; softer than what breaks an exhibit. */
const HOP = 370;
/** px/s² that bring it down. */
const GRAVITY = 960;
/** Pixels beside the safe at which he seems to touch it, and seconds after which it comes to who stands there. */
const BESIDE = { x: 82, seconds: 0.5 };
/** Its words are not to be taken for his, who stands before it, and leave the last picture in sight. */
const ASIDE = { at: { x: 34, y: 100 }, toThe: 'right' } as const;
/** What it says when it is lifted, and when it stands again: so many seconds after it was let go. */
const FLIGHTS = ['放我下来！\n保险箱也恐高！', '又来？！\n我一百八十斤！', '行吧，\n带我逛逛展……'];
const LANDINGS = ['呼……\n腿都软了', '还是地上保险'];
const BREATH = 0.8;
/** The real key's, to who pulls it to the lock or taps it; and the door's, once it is out. */
const FETCH_ME = ['过来拿我呀！', '手指不算，\n我只跟蛋走'];
const FETCH_IT = '钥匙都出来了，\n快去拿呀！';
/** Pixels beside the key on show within which the lifted safe hangs over it. */
const OVERHEAD = 80;

/** 离开艺术馆. The key is in the safe and its code behind the cabinets. The key on show is a fake, and guarded. */
export class map137 extends mapBase {
  buttonHuDong = bind(ActionPad, this.onTouchButtonHuDong);
  nodeBaoXiangXiang = bind(Weight);
  nodeGuiZi1 = bind();
  nodeGuiZi2 = bind();
  nodeGuiZi3 = bind();
  nodeGuiZi4 = bind();
  nodeDoorEnd = bind();
  nodeProp1 = bind();
  nodeKey = bind();
  nodeKeyFalse = bind();
  nodeGlassKey = bind(GlassKey);
  nodeBaoAn = bind();
  nodeGou = bind();

  private _bIn = false;
  private _bOk = false;
  private _bSmashed = false;
  /** Codes that were wrong. */
  private readonly _tried: string[] = [];
  /** Seconds for which he has stood beside the safe. */
  private _waited = 0;
  /** Pixels from the safe to him when it last came: if he is still there, an exhibit is in its way. */
  private _cameAcross = 0;
  private _lifting: Draggable = null!;
  /** Over which exhibit the safe hangs. */
  private _below: Node | null = null;
  private readonly _flights = new Remarks(FLIGHTS);
  private readonly _landings = new Remarks(LANDINGS);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const cabinets = [this.nodeGuiZi1, this.nodeGuiZi2, this.nodeGuiZi3, this.nodeGuiZi4];
    const canvases = CODE.map((_, i) => this.find(`CC_nodeCanvas${i + 1}`)!);
    const rail = this.find('rail')!;
    const onReview = (picture: Node) => takeTurns(this._speakers, this.nodeRole, picture);
    hangPictures({ cabinets, canvases, rail, onReview }, this.nodeRole, this._safe);
    for (const thing of this._speakers) thing.on(TRIED, () => takeTurns(this._speakers, thing));
    const calls = new Remarks(FETCH_ME);
    this.nodeKey.on(TRIED, () => {
      if (!this.nodeKey.getComponent(GameKey)!.bTake) calls.by(this.nodeKey);
    });
    Object.assign(this._lockedDoor.getComponent(BoxCollider)!, DOORWAY).apply();
    this._lifting = dragAndDrop(this._safe, {
      bounds: ROOM,
      miss: 'fall',
      onTap: () => this._onTapSafe(),
      onStart: () => this._flights.by(this._safe, 1.2, ASIDE),
      onMove: () => this._begForCare(),
      onMiss: () => this._sigh(),
    });
    this.nodeBaoXiangXiang.onStrike = (struck) => {
      if (struck.group === NodeGroup.ball) this._smash(struck);
    };
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.passwordBack]]: this.onMsgGamePasswordBack,
      [GameMsgStrs[GameMsgIds.keyOpenDoor1]]: this._onUnlocked,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const { nodeRole: hero, _safe: safe } = this;
    const bNear = Math.abs(hero.x - safe.x) < REACH.x && Math.abs(hero.y - safe.y) < REACH.y;
    const bIn = bNear && !this._bOk && !this._bSmashed;
    if (bNear) this._cameAcross = 0;
    if (bIn !== this._bIn) this.buttonHuDong.node.active = this._bIn = bIn;
    this._waited = this._isJustBeside ? this._waited + dt : 0;
    if (this._waited > BESIDE.seconds) this._comeNearer();
    this.nodeGlassKey.bAfraid = this._lifting.isValid && this._hangsOver(this.nodeProp1);
  }

  private get _safe(): Node {
    return this.nodeBaoXiangXiang.node;
  }

  private get _lockedDoor(): Node {
    return this.find('nodeDoorFalse')!;
  }

  private get _exhibits(): Node[] {
    return [1, 2, 3, 4].map((number) => this.find(`CC_nodeProp${number}`)!);
  }

  private get _speakers(): Node[] {
    return [this.nodeRole, this._safe, this._lockedDoor, this.nodeKey, ...this._exhibits];
  }

  /** The jar with the key begs for itself. */
  private _begForCare(): void {
    const below = this._exhibits.slice(1).find((exhibit) => this._hangsOver(exhibit)) ?? null;
    if (below && below !== this._below) {
      cutScene(this, say(this._safe, '千万别松手！\n底下是古董！', { hold: 1.4, ...ASIDE }));
    }
    this._below = below;
  }

  private _sigh(): void {
    cutScene(
      this,
      delay(BREATH),
      until(() => !isSpeaking(this._safe)),
      call(() => {
        if (!this._bSmashed && !this._lifting.isHeld) this._landings.by(this._safe, 1.2, ASIDE);
      }),
    );
  }

  private _hangsOver({ x, y, height }: Node): boolean {
    const { _safe: safe, _lifting: lifting } = this;
    return lifting.isCarried && Math.abs(safe.x - x) < OVERHEAD && safe.y > y + height;
  }

  // --- the code

  onTouchButtonHuDong(): void {
    this.buttonHuDong.hide();
    mgrDirector.openDialog('vPasswordDialog', { targetCount: CODE.length });
    // The stage rests behind the keypad, so this is heard when that has been closed without a code.
    cutScene(
      this,
      delay(0.5),
      call(() => this._hop()),
    );
  }

  onMsgGamePasswordBack({ words }: { words: number[] }): void {
    if (this._bOk) return;
    this._bOk = isRight(words);
    if (this._bOk) {
      // Whatever it was still saying to the code before.
      cutScene(this, hush(this.nodeRole), say(this._safe, '密码正确', ASIDE));
      this._openSafe();
      return;
    }
    mgrSound.play(SOUND.wrong);
    const lines = [WRONG, replyTo(words, this._tried)];
    this._tried.push(words.join(''));
    cutScene(this, hush(this.nodeRole), say(this._safe, lines, { hold: 1.4, ...ASIDE }));
    this._hop();
  }

  private _onTapSafe(): void {
    const { _safe: safe } = this;
    takeTurns(this._speakers, safe);
    if (this._bOk) remark(safe, '掏空了！\n钥匙不是给你了？', undefined, { about: safe, ...ASIDE });
    else if (!this._bIn) remark(safe, '想开我？\n走过来按密码', undefined, { about: safe });
    else if (this.buttonHuDong.shown)
      remark(safe, '按“密码”呀！', undefined, { about: safe, ...ASIDE });
    else this._hop();
  }

  /** The keypad is for who comes up to the safe. So the safe, in a huff, hops away from who stands there, and back. */
  private _hop(): void {
    if (!this._bIn || this.buttonHuDong.shown || this._lifting.isHeld) return;
    this._safe.getComponent(RigidBody)!.linearVelocity = { x: 0, y: HOP };
  }

  /** He stands still and touches the safe, but doesn't reach its keypad. */
  private get _isJustBeside(): boolean {
    const { nodeRole: hero, _safe: safe, _role: role } = this;
    const isStill = role.velocity.x === 0 && role.jumpCount === 0 && !this._lifting.isHeld;
    const way = { x: Math.abs(hero.x - safe.x), y: Math.abs(hero.y - safe.y) };
    const isBeside = way.x >= REACH.x && way.x < BESIDE.x && way.y < 3;
    const isNewPlace = Math.abs(hero.x - safe.x - this._cameAcross) > 2;
    return isStill && isBeside && isNewPlace && !this._bOk && !this._bSmashed;
  }

  private _comeNearer(): void {
    const { nodeRole: hero, _safe: safe } = this;
    this._waited = 0;
    this._cameAcross = hero.x - safe.x;
    const body = safe.getComponent(RigidBody)!;
    const seconds = (2 * HOP) / GRAVITY;
    body.linearVelocity = { x: (hero.x - safe.x) / seconds, y: HOP };
    remark(safe, '够不着按键？\n我过来！', undefined, ASIDE);
  }

  private _openSafe(): void {
    const { _safe: safe, nodeKey: key } = this;
    const [shut, open] = safe.children;
    // It would fly to the lock from the safe, where he stands.
    setBodily(key, false);
    cutScene(
      this,
      vanish(shut),
      appear(open),
      delay(0.5),
      appear(key),
      later(() => {
        const x = Math.max(ROOM.left, safe.x - KEY.way);
        return on(key, put({ x: safe.x, y: safe.y + safe.height / 2 }), jumpTo(0.3, x, KEY.y, 100));
      }),
      call(() => {
        setBodily(key, true);
        this._lockedDoor.getComponent(Retort)!.line = FETCH_IT;
        if (!this._bSmashed) this.nodeGlassKey.admire();
      }),
    );
  }

  private _onUnlocked(): void {
    if (!this._bSmashed) this.nodeGlassKey.slipOut();
  }

  /** He has left the door open. */
  override celebrateWin(): void {
    super.celebrateWin();
    allLeave(this);
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 70, width: 700 };
  }

  // --- the exhibits

  private _smash(exhibit: Node): void {
    const [whole, broken] = exhibit.children;
    setBodily(exhibit, false);
    cutScene(this, hit(exhibit, { sound: SOUND.smash, y: 28 }), vanish(whole), appear(broken));
    const bForKey = exhibit === this.nodeProp1 && !this.nodeGlassKey.bOut;
    if (bForKey) this._throwOutFakeKey(exhibit);
    if (this._bSmashed) return;
    this._bSmashed = true;
    this._lifting.destroy();
    cutScene(this, ...guardComes(this, bForKey ? '就为了它？\n两块五一把！' : '展品也敢砸？！'));
  }

  private _throwOutFakeKey({ x, y, height }: Node): void {
    const key = this.nodeKeyFalse;
    const out = jumpTo(0.3, x + 200, GROUND_Y + 12, 50);
    cutScene(this, appear(key), on(key, put({ x, y: y + height }), out));
  }
}
