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
  until,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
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
  overlaps,
  play,
  rattle,
  remark,
  say,
  setBodily,
  sound,
  splash,
  startOver,
  TRIED,
  vanish,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { GOD_SOUND, holdOut, rise } from '@/sets/riverGod';

const RISE = { y: -190, seconds: 0.8, pace: 1 / 3 };
/** x at which he hears that the crates aren't empty. */
const AT_THE_CRATES = -290;
/** Where a key lands on either bank. */
const BANK = { left: 30, right: 350 };
/** The monster comes out above the god's head and turns once in 0.3 s; the hero flies off at 500 px/s. */
const THROW = { x: 10, y: 270, seconds: 0.8, height: 150, spin: 1080 };
/** Degrees a second of the hero's flight, to whichever side. */
const SPIN = 360 / 0.3;
const FLUNG = { x: 700, y: 200, speed: 500 };
const NEITHER = ['都不是？\n那也得挑一把！', '本河概不退货，\n挑一把！'];

/** What he needn't do again after a loss. */
interface Kept {
  crates: number;
  bGold?: boolean;
  /** It was the river that he fell into. */
  bDrowned?: boolean;
}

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
  /** Where the god is heard from while he is under water. */
  nodeVoice = bind();

  _countBoxFall = 0;
  _bRiverGodDoing = false;
  private _riverBed = 0;
  private _refusals = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._riverBed = this.nodeRiverGod.y;
    onTap(this.nodeTouchMask, () => this._refuseBoth());
    onTap(this.nodeTouchKey, () => this.doChooseResult(this.nodeTouchKey, this.nodeKey));
    onTap(this.nodeTouchGoldKey, () =>
      this.doChooseResult(this.nodeTouchGoldKey, this.nodeKeyGold),
    );
    this.find('shrine')!.on(TRIED, () => remark(this.nodeRole, '河神专捡掉进河里的东西'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.keyTaked]]: this._onKeyTaken,
      [GameMsgStrs[GameMsgIds.keyOpenDoor]]: this.onMsgGameKeyOpenDoor,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this._onLetGo,
    });
    this._findKept();
    cutScene(
      this,
      until(() => this.nodeRole.x > AT_THE_CRATES),
      later(
        () =>
          this._countBoxFall === 0 && say(this.nodeRole, '箱子里叮当响，\n摔得开吗？', { hold: 2 }),
      ),
    );
  }

  // --- after a loss

  /** Crates that have been smashed, and a key that has been won, needn't be fetched again. */
  private _findKept(): void {
    const { context } = sceneOf(this);
    const kept = (context.kept as Kept | undefined) ?? { crates: context.found ? 3 : 0 };
    if (kept.bDrowned) this._askForEgg(context.losses ?? 0);
    context.kept = { ...kept, bDrowned: false };
    this._countBoxFall = kept.crates;
    const crates = this.getComponentsInChildren(GameBoxFall).map(({ node }) => node);
    for (const crate of crates.slice(crates.length - kept.crates)) crate.active = false;
    if (kept.crates < 3) return;
    const key = kept.bGold ? this.nodeKeyGold : this.nodeKey;
    key.setPosition(kept.bGold ? BANK.right : BANK.left, GROUND_Y);
    key.active = true;
  }

  /** To the god he is one more thing that somebody has dropped. */
  private _askForEgg(losses: number): void {
    const { nodeVoice: god, nodeRole: hero } = this;
    const talk =
      losses > 1
        ? [say(god, '怎么又捞着你这颗蛋！', { hold: 1.6 })]
        : [
            say(god, '你掉的是这颗金蛋，\n还是这颗银蛋？', { hold: 1.8 }),
            say(hero, '是我！普通蛋！', { hold: 1.4 }),
          ];
    cutScene(this, delay(1.2), ...talk);
  }

  /** Into the same object: the loss may already have been told. */
  private _keep(more: Partial<Kept>): void {
    Object.assign(sceneOf(this).context.kept as Kept, more);
  }

  // --- crates and keys

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const find = [this.nodeBody1, this.nodeBody2, this.nodeKey][this._countBoxFall++];
    if (!find) return;
    this._keep({ crates: this._countBoxFall });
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

  /** A finger can't turn a key. */
  private _onLetGo({ node }: { node: Node }): void {
    const door = this.find('nodeDoorFalse')!;
    const bKey = [this.nodeKey, this.nodeKeyGold, this.nodeKeyBroken].includes(node);
    if (!bKey || !door.active || !overlaps(node, door)) return;
    rattle(door);
    remark(door, node === this.nodeKeyBroken ? '断的也往我这儿塞？' : '让蛋亲自来开~');
  }

  onMsgGameKeyOpenDoor(used?: TriggerPayload): void {
    if (used?.selfCollider?.node !== this.nodeKey) return;
    rattle(this.find('nodeDoorFalse')!);
    sceneOf(this).context.found = true;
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
    if (thing === this.nodeRole) this._keep({ bDrowned: true });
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
    remark(this.nodeRole, '整箱的河神不收……');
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

  private _refuseBoth(): void {
    if (!this.nodeTouchKey.active) return;
    const line = NEITHER[Math.min(this._refusals++, NEITHER.length - 1)];
    cutScene(this, say(this.nodeRiverGodSpine, line, { stays: true }));
  }

  /** He throws it onto the bank where the hero is not. */
  doChooseResult(offer: Node, key: Node): void {
    this.nodeRiverGod.runAction(tweenTo(0.5, { y: this._riverBed }));
    this.nodeTouchKey.active = this.nodeTouchGoldKey.active = false;
    const bGold = key === this.nodeKeyGold;
    this._keep({ bGold });
    remark(this.nodeVoice, bGold ? '……你说是就是吧' : '老实蛋！\n就还你银的');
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
      later(() => {
        const { seconds, height, spin } = THROW;
        const flight = jumpTo(seconds, hero.x, hero.y + 35, height);
        return on(monster, all(flight, rotateBy(seconds, spin)));
      }),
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
