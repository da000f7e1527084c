import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  rotateTo,
  scaleTo,
  tweenBy,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  fling,
  hopTo,
  hush,
  type Line,
  lastWord,
  lose,
  overlaps,
  play,
  Remarks,
  remark,
  say,
  seat,
  sound,
  startOver,
  TRIED,
  vanish,
  wear,
  win,
  wobble,
  wornBy,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { type Bite, Tackle, takeRod, tug, turn } from '@/sets/fishing';
import { keyFlight, swallowedBy } from './flights';
import { Heap } from './Heap';

const SOUND = { shot: 202, kick: 172, swallow: 206, key: 271, hop: 102 };
/** Pixels of a shot; degrees to either side, and a second, of the swing. */
const REACH = 1000;
const SWING = 60;
const PLANKS = 3;
/** At the winch his words leave the swinging hook in sight. */
const BESIDE_HIM = { at: { x: -42, y: 40 }, toThe: 'left' } as const;
/** Casts with the door open after which he has an idea, unless he has lost before. */
const SLOW_WITTED = 2;

/** Seconds of a cast, out and back. */
const CAST = 2;

const IDEA = '这钩子什么都能吊……\n我也行？';

/** 黄金矿工 The door lies buried among the gold, and can't be hauled up. But the miner fits on his own hook. */
export class map093 extends mapBase {
  buttonGou = bind(ActionPad, this.onTouchButtonGou);
  nodeRolePos = bind();
  nodeLine = bind(Tackle);
  nodeGou = bind();
  nodeGou1 = bind();
  nodeDZ = bind();
  nodeAllItems = bind();
  nodeItemParent = bind();
  nodeGold = bind();
  nodeGold2 = bind();
  nodeGold3 = bind();
  nodeHat = bind();
  nodeKey = bind();
  nodeLock = bind();
  nodePaiPaiArea = bind();
  nodeDong = bind();
  nodeDoorEnd = bind(GameDoorEnd);
  nodeDoorEndArea = bind();
  nodeMonster = bind();

  paipaiCount = 0;
  _bRoleInGou = false;
  private _castsAtOpenDoor = 0;
  private readonly _misses = new Remarks([
    '呸呸，一嘴沙子！\n再来……',
    '别急，等钩子\n对准门再放！',
  ]);
  /** What he has flown past in this cast. */
  private readonly _passed = new Set<Node>();
  private readonly _heap = new Heap();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const buried = (at: Node, onBite: () => void): Bite => ({
      at,
      when: () => this._isInField(at),
      onBite,
    });
    this.nodeLine.bites = [
      ...[this.nodeGold, this.nodeGold2, this.nodeGold3].map((gold) =>
        buried(gold, () => this.playItemAction(gold)),
      ),
      buried(this.nodeHat, () => this.playHatToRole()),
      buried(this.nodeLock, () => this._tearLockOff()),
      { at: this.nodeDoorEndArea, onBite: () => this.playMonsterAction() },
      buried(this.nodeKey, () => this.playKeyAction()),
      { at: this.nodePaiPaiArea, onBite: () => this._pullPlank() },
    ];
    for (const thing of this.nodeAllItems.children)
      thing.on(TRIED, () => cutScene(this, this._say('手够不着，得用钩子')));
    for (const part of [this.find('winch')!, this.nodeGou]) {
      part.on(TRIED, () => {
        cutScene(this, this._say(this._adviseOnWinch()));
      });
    }
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bRoleInGou && this.nodeLine._bLineExtend) this._flyPast();
  }

  /** With him on it the hook has no claw free: things only shake as he goes by. */
  private _flyPast(): void {
    const gold = [this.nodeGold, this.nodeGold2, this.nodeGold3];
    for (const thing of [...gold, ...this._planks]) {
      const isNew = this._isInField(thing) && !this._passed.has(thing);
      if (!isNew || !overlaps(this.nodeLine.hook, thing)) continue;
      this._passed.add(thing);
      wobble(thing);
      if (gold.includes(thing)) remark(this.nodeRole, '金子！……\n哎，没空手');
    }
  }

  private get _planks(): Node[] {
    return Array.from({ length: PLANKS }, (_, i) => this.find(`CC_nodePaiPai${i + 1}`)!);
  }

  private _adviseOnWinch(): string {
    if (!this.buttonGou.node.active) return '站到木板上才能摇';
    return this._isInField(this.nodeLock) ? '等钩子对准了再放' : '这钩子挺结实，\n吊个人也没事';
  }

  private _isInField(thing: Node): boolean {
    return thing.active && thing.parent === this.nodeAllItems;
  }

  /** He has come to the winch, and stays there. */
  onMsgGameMap1(): void {
    for (const pad of ['left', 'right'] as const) sceneOf(this).pads.cover(pad);
    this.buttonGou.show();
    this.playLineAction();
    cutScene(
      this,
      takeRod(this.nodeRole, this.nodeRolePos.position, 0.1),
      call(() => registerTouchHandler(this.nodeRole, this._onHeroTouched, this)),
    );
  }

  playLineAction(): void {
    this.nodeLine.swing((angle) => [
      turn(angle, -SWING, SWING),
      rotateTo(2, SWING),
      rotateTo(1, 0),
    ]);
  }

  onTouchButtonGou(): void {
    const { nodeLine: line } = this;
    if (line._bLineExtend) return;
    line.cast(REACH, SOUND.shot);
    if (this._bRoleInGou) this._rideDown();
    const bPonders = !this._isInField(this.nodeLock) && !this._bRoleInGou && line.bites.length > 0;
    if (bPonders && ++this._castsAtOpenDoor >= SLOW_WITTED) cutScene(this, this._say(IDEA));
  }

  // --- with an empty hook

  /** A thing comes up; what becomes of it happens while the hook swings on. */
  private _haul(thing: Node, ...then: Action[]): void {
    const { nodeLine: line } = this;
    cutScene(this, tug(this.nodeRole), line.reelIn(thing), meanwhile(line.swingOn()), ...then);
  }

  playItemAction(thing: Node, ...then: Action[]): void {
    const place = this._heap.placeFor(thing);
    this._haul(thing, hopTo(thing, this.nodeItemParent, { ...place, height: 100 }), ...then);
  }

  playHatToRole(): void {
    this._haul(
      this.nodeHat,
      wear(this.nodeRole, this.nodeHat, 'maozi', { y: 10, seconds: 0.3 }),
      this._say('安全第一！'),
    );
  }

  private _tearLockOff(): void {
    this.playItemAction(this.nodeLock, this._wonder());
    this._openDoor();
  }

  /** Somebody lives there. */
  private _openDoor(): void {
    this.nodeDoorEnd.doOpen();
    remark(this.nodeDoorEnd.node, '谁呀？\n吵死了……', 2);
  }

  playKeyAction(): void {
    const { nodeKey: key, nodeLock: lock } = this;
    const unlock = [
      sound(SOUND.key),
      on(lock, fadeOut(0.1)),
      vanish(lock),
      call(() => this._openDoor()),
      this._wonder(),
    ];
    this._haul(
      key,
      call(() => key.moveInto(this.nodeItemParent)),
      on(key, put({ angle: 0 }), keyFlight(this.nodeDoorEndArea)),
      vanish(key),
      later(() => (this._isInField(lock) ? unlock : null)),
    );
  }

  private _say(words: Line): Action {
    const isThere = this.buttonGou.node.active;
    return say(this.nodeRole, words, { ...(isThere && BESIDE_HIM), hold: 2 });
  }

  private _wonder(): Action {
    const words = this.context.bFail ? IDEA : '我怎么下去呢？';
    return later(() => (this._bRoleInGou ? null : this._say(words)));
  }

  /** The door stays where it is. Who lives behind it comes up instead. */
  playMonsterAction(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeLine: line, nodeGou: claw } = this;
    line.halt();
    line.bites = [];
    monster.worldPosition = this.nodeDoorEnd.node.convertToWorldSpaceAR({ x: 0, y: 15 });
    monster.scale = 0;
    cutScene(
      this,
      appear(monster),
      vanish(claw),
      on(line.node, tweenBy(0, { height: 30 })),
      tug(hero),
      meanwhile(this._say('好沉！发财啦！')),
      delay(1),
      on(monster, scaleTo(0.3, -1, 1)),
      appear(claw),
      on(line.node, tweenBy(0, { height: -30 })),
      line.reelIn(monster),
      meanwhile(line.swingOn()),
      call(() =>
        remark(monster, wornBy(hero, 'maozi') ? '戴头盔？\n我踢屁股！' : '谁钩我家门？！'),
      ),
      hopTo(monster, this.nodeItemParent, { x: hero.x, y: monster.height / 4, seconds: 0.5 }),
      play(monster, 'timen', 'idle'),
      fling(hero, { sound: SOUND.kick }),
      lose(0.8),
    );
  }

  private _pullPlank(): void {
    this.playItemAction(this.find(`CC_nodePaiPai${++this.paipaiCount}`)!);
    if (this.paipaiCount < PLANKS) return;
    this.nodeLine.bites = [];
    cutScene(
      this,
      delay(0.5),
      sound(SOUND.swallow),
      call(() => this.hideAllItems()),
      delay(1.2),
      this._say(startOver('我的门！\n重来吧……')),
    );
  }

  hideAllItems(): void {
    const shown = this.nodeAllItems.children.filter(({ active }) => active);
    for (const thing of shown) {
      thing.stopAllActions();
      thing.runAction(swallowedBy(this.nodeDong));
    }
  }

  // --- with him on the hook

  private _rideDown(): void {
    this._passed.clear();
    const isMissed = () => !this._isInField(this.nodeLock) && !this.nodeLine._bLineExtend;
    cutScene(
      this,
      delay(CAST + 0.1),
      call(() => isMissed() && this._misses.by(this.nodeRole, 2)),
    );
  }

  /** Once the door is free, he may as well be dragged towards it. */
  private _onHeroTouched(event: EventTouchEx): void {
    if (event.isClick()) this.onTouchRole();
    else if (event.isPull() && !this._bRoleInGou) {
      if (this._isInField(this.nodeLock)) cutScene(this, this._say('门还锁着，我先不下去'));
      else this.onTouchRole();
    }
  }

  onTouchRole(): void {
    const { nodeRole: hero, nodeLine: line } = this;
    if (this._bRoleInGou || this.nodeMonster.active) return;
    this._bRoleInGou = true;
    this._role.bottomLimit = -1;
    line.bites = [
      {
        at: this.nodeDoorEndArea,
        when: () => this.paipaiCount < PLANKS && !this._isInField(this.nodeLock),
        onBite: () => this._getOff(),
      },
    ];
    const isLockedOut = () => this._isInField(this.nodeLock) && this._isInField(this.nodeKey);
    cutScene(
      this,
      hush(hero),
      sound(SOUND.hop),
      seat(hero, this.nodeGou1),
      appear(this.nodeDZ),
      later(() => (isLockedOut() ? say(hero, startOver('糟了，锁还没开！\n重来吧……')) : null)),
    );
  }

  private _getOff(): void {
    const { x, y } = this.nodeDoorEnd.node;
    this.nodeLine.halt();
    cutScene(this, hopTo(this.nodeRole, this, { x, y, seconds: 0.15, height: 10 }), win());
  }

  /** Who has come the right way in is welcome to the lodger. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeMonster: lodger, nodeDoorEnd: door } = this;
    const { x, y } = door.node;
    cutScene(
      this,
      on(lodger, put({ x: x - 30, y, scale: 0 })),
      appear(lodger),
      play(lodger, 'dance'),
      on(lodger, all(scaleTo(0.3, 0.9), moveTo(0.3, x - 75, y))),
      lastWord(lodger, '稀客！进来坐~'),
    );
  }
}
