import {
  all,
  call,
  delay,
  easeIn,
  jumpTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  rotateBy,
  rotateTo,
  scaleTo,
  seq,
  tweenBy,
  tweenTo,
  until,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  clearRolePhysic,
  cutScene,
  face,
  fling,
  hit,
  lockHero,
  lose,
  onLetGo,
  onTap,
  overlaps,
  playOnce,
  pose,
  remark,
  setBodily,
  sound,
  splash,
  startOver,
  vanish,
} from '@/level/kit';
import { BARB, plunge, sink, Tackle, takeRod, tug, turn } from '@/sets/fishing';
import { AFLOAT, STAND, SURFACE } from './layout';
import { makeWalkable } from './makeWalkable';

const SOUND = { cast: 121, chest: 208, peg: 114, hooked: 271 };
/** Pixels of a cast, and degrees a second of the swinging line. */
const REACH = 1000;
const SWINGING = 90;
/** Height at which the key lies when its peg is gone. */
const SHELF = 80;

/** Casts after which he sees that none will ever help. */
const PATIENCE = 2;
const HANDS_FULL = startOver('两手都握着竿，\n没手拉钩子……\n重来吧');
/** To who has tapped the ring away and now brings the hook. */
const RING_GONE = startOver('环都没了，挂哪儿？\n重来吧');

/** 鲨口脱险2 Nothing that he can catch helps. Hung on the peg by hand, before he goes fishing, the line is a bridge. */
export class map120 extends mapBase {
  buttonGou = bind(ActionPad, this.onTouchButtonGou);
  nodeGan = bind();
  nodeGanArea = bind();
  nodeLine = bind(Tackle);
  nodeGou = bind();
  nodeDing = bind();
  nodeDingArea = bind();
  nodeKey = bind();
  nodeBaoXiang = bind();
  nodeBaoXiangSpine = bind();
  nodeBox = bind();
  nodeDoorEnd = bind();
  nodeDoorEndArea = bind();
  nodeShark = bind();
  /** The camera, while he jumps on the line. */
  nodeLookUp = bind();
  nodeMonster = bind();
  nodeMonsterSprite = bind();
  nodeTempRoot = bind();

  _bLockRole = false;
  /** The bridge is made, or the key is caught. */
  _bEnd = false;
  private _casts = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeLine.bites = [
      { at: this.nodeBaoXiang, onBite: () => this._throwBack(this.nodeBaoXiang, '锁着的……') },
      { at: this.nodeBox, onBite: () => this._throwBack(this.nodeBox, '空箱子……') },
      { at: this.nodeKey, onBite: () => this.playKeyAction() },
      { at: this.nodeDoorEndArea, onBite: () => this.playMenAction() },
    ];
    registerTouchHandler(this.nodeGou, this.onTouchGou, this);
    onTap(this.nodeDing, () => this.onTouchDing());
    // The most golden thing here is good for nothing, and lies before the ring.
    onLetGo(this.nodeKey, () => remark(this.nodeRole, '门又没锁，\n要钥匙干嘛？'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    cutScene(
      this,
      until(() => !this._bEnd && overlaps(this.nodeRole, this.nodeGanArea)),
      call(() => this.playLineAction()),
      takeRod(this.nodeRole, STAND),
    );
  }

  // --- the bridge

  onTouchGou(event: EventTouchEx): void {
    const { nodeLine: line, nodeDingArea: peg, nodeRole: hero } = this;
    if (this._bEnd) return;
    if (this._bLockRole) {
      if (this.buttonGou.shown) remark(hero, HANDS_FULL);
      return;
    }
    line.stretchTo(this.convertToWorldSpaceAR(event.getLocationIn(this)));
    if (event.name === 'began' || event.name === 'moved') return;
    if (peg.active && overlaps(line.hook, peg)) {
      this._makeBridge();
      return;
    }
    remark(hero, peg.active ? '没挂住，荡回来了' : RING_GONE);
    line.node.runAction(seq(line.shorten(), turn(line.node.angle, 0, SWINGING)));
  }

  private _makeBridge(): void {
    this._bEnd = true;
    this.nodeLine.stretchTo(this.nodeDing.worldPosition, BARB);
    makeWalkable(this.nodeGan, this.nodeLine.node);
    cutScene(this, hit(this.nodeDing, { sound: SOUND.hooked, scale: 0.4 }));
  }

  onTouchDing(): void {
    if (this._bEnd || !this.nodeDingArea.active) return;
    const { nodeDing: peg, nodeKey: key } = this;
    this.nodeDingArea.active = false;
    key.runAction(tweenTo(0.3, { y: SHELF, angle: 0 }).ease(easeIn(1.5)));
    cutScene(
      this,
      sound(SOUND.peg),
      on(peg, tweenBy(0.3, { x: 30, y: 30, opacity: -255 })),
      vanish(peg),
      call(() => remark(this.nodeRole, startOver('那个环说不定还有用……\n重来吧'))),
    );
  }

  /** He has fallen into the sea. */
  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeShark: shark } = this;
    this._bLockRole = true;
    splash(hero);
    shark.scaleX = hero.x < shark.x ? 1 : -1;
    remark(shark.children[0], '外卖自己跳下来了！');
    cutScene(
      this,
      lockHero(),
      call(() => clearRolePhysic(hero)),
      pose(hero, 'drowning'),
      face(hero, shark),
      on(shark, moveTo(0.5, hero.x + 50 * shark.scaleX, hero.y + 50)),
      hit(hero),
      lose(),
    );
  }

  // --- fishing

  playLineAction(): void {
    const { nodeLine: line } = this;
    this._bLockRole = true;
    this.buttonGou.show();
    line.swing(
      (angle) => [turn(angle, 0, SWINGING), rotateTo(0.5, -45), rotateTo(1.5, 90)],
      line.shorten(),
    );
  }

  onTouchButtonGou(): void {
    const { nodeLine: line } = this;
    if (this._bEnd || line._bLineExtend) return;
    line.cast(REACH, SOUND.cast);
    if (++this._casts >= PATIENCE) remark(this.nodeRole, HANDS_FULL);
  }

  private _pullIn(thing: Node) {
    return seq(
      tug(this.nodeRole),
      this.nodeLine.reelIn(thing),
      this.nodeLine.swingOn(),
      call(() => thing.moveInto(this.nodeTempRoot)),
    );
  }

  /** On the thing itself, so that its fall ends when it is caught again. */
  private _throwBack(thing: Node, words: string): void {
    const fall = () => {
      remark(this.nodeRole, words);
      thing.runAction(plunge(thing, AFLOAT, SURFACE));
    };
    cutScene(this, this._pullIn(thing), call(fall));
  }

  playMenAction(): void {
    const { nodeDoorEnd: door } = this;
    this.nodeDoorEndArea.active = false;
    setBodily(door, false);
    cutScene(
      this,
      this._pullIn(door),
      sink(door, SURFACE),
      call(() => remark(this.nodeRole, startOver('门沉了……只好重来'))),
    );
  }

  /** The key opens the chest, and the chest was better shut. */
  playKeyAction(): void {
    const { nodeRole: hero, nodeKey: key, nodeBaoXiang: chest, nodeMonster: monster } = this;
    this._bEnd = true;
    cutScene(
      this,
      this._pullIn(key),
      on(key, moveTo(1, chest.x, AFLOAT).ease(easeIn(1.5)), scaleTo(0.3, 0)),
      sound(SOUND.chest),
      meanwhile(playOnce(this.nodeBaoXiangSpine, 'open')),
      delay(0.5),
      on(monster, put({ x: chest.x, y: AFLOAT, scale: 0, opacity: 0 })),
      appear(monster),
      all(
        on(this.nodeMonsterSprite, rotateBy(1.2, 4 * 360)),
        on(
          monster,
          tweenTo(0.3, { scale: 1, opacity: 255 }),
          tweenTo(0.3, { y: 100 }),
          jumpTo(0.5, STAND.x, STAND.y + monster.height / 2, 50),
        ),
      ),
      hit(hero),
      vanish(this.nodeLookUp),
      fling(hero),
      lose(1.8),
    );
  }
}
