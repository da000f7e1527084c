import {
  type Action,
  call,
  delay,
  fadeOut,
  forever,
  hide,
  later,
  meanwhile,
  type Node,
  on,
  put,
  rotateBy,
  rotateTo,
  scaleTo,
  seq,
  tweenBy,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  fling,
  flyTo,
  footOf,
  hopTo,
  hush,
  lose,
  onLetGo,
  play,
  say,
  seat,
  sound,
  startOver,
  vanish,
  wear,
  win,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { type Bite, Tackle, takeRod, tug, turn } from '@/sets/fishing';

const SOUND = { shot: 202, kick: 172, swallow: 206, key: 271, hop: 102 };
/** Pixels of a shot; degrees to either side, and a second, of the swing. */
const REACH = 1000;
const SWING = 60;
const PLANKS = 3;
/** Between which x the haul is piled up. */
const HEAP = { from: 200, to: 300 };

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
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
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
      call(() => onLetGo(this.nodeRole, () => this.onTouchRole())),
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
    this.nodeLine.cast(REACH, SOUND.shot);
  }

  // --- with an empty hook

  /** A thing comes up; what becomes of it happens while the hook swings on. */
  private _haul(thing: Node, ...then: Action[]): void {
    const { nodeLine: line } = this;
    cutScene(this, tug(this.nodeRole), line.reelIn(thing), meanwhile(line.swingOn()), ...then);
  }

  playItemAction(thing: Node): void {
    const place = { x: Tools.random(HEAP.from, HEAP.to), y: footOf(thing), height: 100 };
    this._haul(thing, hopTo(thing, this.nodeItemParent, place));
  }

  playHatToRole(): void {
    this._haul(this.nodeHat, wear(this.nodeRole, this.nodeHat, 'maozi', { y: 10, seconds: 0.3 }));
  }

  private _tearLockOff(): void {
    this.playItemAction(this.nodeLock);
    this.nodeDoorEnd.doOpen();
  }

  playKeyAction(): void {
    const { nodeKey: key, nodeLock: lock } = this;
    const unlock = [
      sound(SOUND.key),
      on(lock, fadeOut(0.1)),
      vanish(lock),
      call(() => this.nodeDoorEnd.doOpen()),
    ];
    this._haul(
      key,
      call(() => key.moveInto(this.nodeItemParent)),
      on(key, put({ angle: 0 }), flyTo(this.nodeDoorEndArea), scaleTo(0.2, 0)),
      vanish(key),
      later(() => (this._isInField(lock) ? unlock : null)),
    );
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
      delay(1),
      on(monster, scaleTo(0.3, -1, 1)),
      appear(claw),
      on(line.node, tweenBy(0, { height: -30 })),
      line.reelIn(monster),
      meanwhile(line.swingOn()),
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
      say(this.nodeRole, startOver('我的门！\n重来吧……')),
    );
  }

  hideAllItems(): void {
    for (const thing of this.nodeAllItems.children) {
      thing.stopAllActions();
      thing.runAction(swallowedBy(this.nodeDong));
    }
  }

  // --- with him on the hook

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
      later(() => (this.paipaiCount < PLANKS ? hush(hero) : null)),
      sound(SOUND.hop),
      seat(hero, this.nodeGou1),
      appear(this.nodeDZ),
      later(() => (isLockedOut() ? say(hero, startOver('糟了，锁还没开！\n重来吧……')) : null)),
    );
  }

  private _getOff(): void {
    const { x, y } = this.nodeDoorEnd.node;
    this.nodeLine.halt();
    cutScene(this, win(), hopTo(this.nodeRole, this, { x, y, seconds: 0.15, height: 10 }));
  }
}

/** It whirls into the hole, over the top or from below. */
function swallowedBy(hole: Node): Action {
  const lift = Tools.random(100, 150) * Tools.randomArr([-1, 1])!;
  return seq(
    meanwhile(forever(rotateBy(1, -360))),
    flyTo(hole, { bends: [0.1, 0.2], lift, seconds: [0.8, 1] }),
    scaleTo(0.2, 0),
    hide(),
  );
}
