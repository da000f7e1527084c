import {
  type Action,
  all,
  call,
  delay,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  put,
  rotateBy,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  face,
  fling,
  freeHero,
  GROUND_Y,
  hush,
  lockHero,
  lose,
  onTap,
  play,
  rattle,
  say,
  setBodily,
  sound,
  splash,
  startOver,
  vanish,
} from '@/level/kit';
import { GOD_SOUND, holdOut, rise } from '@/sets/riverGod';

const RISE = { y: -190, seconds: 0.8, pace: 1 / 3 };
/** Where a key lands on either bank. */
const BANK = { left: 30, right: 350 };
/** The monster comes out above the god's head, and is upright again just after its blow; the hero flies off at 500 px/s. */
const THROW = { x: 10, y: 270, seconds: 0.8, height: 150, turns: 3 };
/** Degrees a second of the hero's flight, to whichever side. */
const SPIN = 360 / 0.3;
const FLUNG = { x: 700, y: 200, speed: 500 };

/**
 * 金钥匙，银钥匙 The key in the third crate is of silver and snaps in the lock. The river god gives a golden one for it,
 * and something else for litter.
 */
export class map063 extends mapBase {
  nodeRiverGod = bind();
  nodeRiverGodSpine = bind();
  nodeMonster = bind();
  nodeKey = bind();
  nodeKeyGold = bind();
  nodeKeyBroken = bind();
  nodeBody1 = bind();
  nodeBody2 = bind();
  nodeTouchKey = bind();
  nodeTouchGoldKey = bind();
  nodeTouchMask = bind();

  _countBoxFall = 0;
  _bRiverGodDoing = false;
  private _riverBed = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._riverBed = this.nodeRiverGod.y;
    registerTouchHandler(this.nodeTouchMask, () => {});
    onTap(this.nodeTouchKey, () => this.doChooseResult(this.nodeTouchKey, this.nodeKey));
    onTap(this.nodeTouchGoldKey, () =>
      this.doChooseResult(this.nodeTouchGoldKey, this.nodeKeyGold),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.keyTaked]]: this._onKeyTaken,
      [GameMsgStrs[GameMsgIds.keyOpenDoor]]: this.onMsgGameKeyOpenDoor,
    });
  }

  // --- crates and keys

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const find = [this.nodeBody1, this.nodeBody2, this.nodeKey][this._countBoxFall++];
    if (!find) return;
    find.setPosition(boxRef.node.x, GROUND_Y);
    cutScene(this, appear(find));
  }

  /** On its way to the lock neither its weight nor a finger holds it back. */
  private _onKeyTaken(taken?: TriggerPayload): void {
    const key = taken?.selfCollider?.node;
    if (!key) return;
    setBodily(key, false);
    unregisterTouchHandler(key);
  }

  onMsgGameKeyOpenDoor(used?: TriggerPayload): void {
    if (used?.selfCollider?.node !== this.nodeKey) return;
    rattle(this.find('nodeDoorFalse')!);
    cutScene(
      this,
      toss(this.nodeKeyBroken, this.nodeKey, BANK.right),
      say(this.nodeRole, startOver('银的太软了……重来吧'), { hold: 2 }),
    );
  }

  // --- the river

  /** Something has fallen in. The hero drowns by himself. */
  onMsgGameMap1(touch?: TriggerPayload): void {
    const thing = touch?.otherCollider?.node;
    if (!thing) return;
    const bKey = [this.nodeKey, this.nodeKeyGold].includes(thing);
    const bLitter = [this.nodeBody1, this.nodeBody2, this.nodeKeyBroken].includes(thing);
    if (thing.getComponent(GameBoxFall)) this._spitOut(thing);
    if (!bKey && !bLitter) return;
    splash(thing);
    thing.active = false;
    if (this._bRiverGodDoing) return;
    if (bKey) this.doChoose();
    else this.doDead();
  }

  /** The key is in the third crate, so the river keeps none. */
  private _spitOut(crate: Node): void {
    splash(crate);
    cutScene(this, vanish(crate), delay(0.6), toss(crate, crate, BANK.left));
  }

  private _rise(): Action {
    const { nodeRiverGod, nodeRiverGodSpine: god } = this;
    this._bRiverGodDoing = true;
    nodeRiverGod.stopAllActions();
    nodeRiverGod.y = this._riverBed;
    return seq(
      lockHero(),
      appear(this.nodeTouchMask),
      face(god, this.nodeRole),
      rise([god], RISE.pace, on(nodeRiverGod, tweenTo(RISE.seconds, { y: RISE.y }))),
    );
  }

  doChoose(): void {
    cutScene(
      this,
      sound(GOD_SOUND),
      all(this._rise(), holdOut(this.nodeTouchKey, 0.85), holdOut(this.nodeTouchGoldKey, 0.85)),
      later(() =>
        this.nodeTouchKey.active
          ? say(this.nodeRiverGodSpine, '你掉的是哪一把？', { stays: true })
          : [],
      ),
    );
  }

  /** He throws it onto the bank where the hero is not. */
  doChooseResult(offer: Node, key: Node): void {
    this.nodeRiverGod.runAction(tweenTo(0.5, { y: this._riverBed }));
    this.nodeTouchKey.active = this.nodeTouchGoldKey.active = false;
    cutScene(
      this,
      hush(this.nodeRiverGodSpine),
      toss(key, offer, this._isHeroBeyond() ? BANK.left : BANK.right),
      freeHero(),
      vanish(this.nodeTouchMask),
      call(() => void (this._bRiverGodDoing = false)),
    );
  }

  doDead(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeRiverGodSpine: god } = this;
    cutScene(
      this,
      this._rise(),
      play(god, 'anger'),
      meanwhile(say(god, '不许乱扔垃圾！', { at: { x: 0, y: 190 } })),
      delay(0.2),
      appear(monster),
      on(monster, put({ x: this.nodeRiverGod.x + THROW.x, y: RISE.y + THROW.y, scale: 0.1 })),
      on(monster, scaleTo(0.3, 0.4)),
      meanwhile(on(monster, rotateBy(0.3 * THROW.turns, 360 * THROW.turns))),
      later(() => on(monster, jumpTo(THROW.seconds, hero.x, hero.y + 35, THROW.height))),
      later(() => {
        const to = { x: this._isHeroBeyond() ? FLUNG.x : -FLUNG.x, y: FLUNG.y };
        const seconds = Math.abs(hero.x - to.x) / FLUNG.speed;
        return [fling(hero, { to, seconds, spin: SPIN * seconds, sound: null }), lose(seconds)];
      }),
    );
  }

  private _isHeroBeyond(): boolean {
    return this.nodeRole.x > this.nodeRiverGod.x;
  }
}

/** A thing flies from where another one is onto the bank, and only there can it be touched. */
const toss = (thing: Node, from: Node, x: number): Action =>
  seq(
    call(() => {
      thing.worldPosition = from.worldPosition;
      setBodily(thing, false);
    }),
    appear(thing),
    on(thing, jumpTo(0.5, x, GROUND_Y, 200)),
    call(() => setBodily(thing, true)),
  );
