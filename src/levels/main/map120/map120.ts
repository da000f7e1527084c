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
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  clearRolePhysic,
  cutScene,
  face,
  fling,
  hit,
  hush,
  isSpeaking,
  type Line,
  lockHero,
  lose,
  onLetGo,
  onTap,
  overlaps,
  playOnce,
  pose,
  Remarks,
  remark,
  setBodily,
  sound,
  splash,
  startOver,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { BARB, type Bite, sink, Tackle, takeRod, tug, turn } from '@/sets/fishing';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { capsizeUnder, throwBack } from './flotsam';
import { FALLING, followOnRope } from './followOnRope';
import { AFLOAT, STAND, SURFACE } from './layout';
import { makeWalkable } from './makeWalkable';

const SOUND = { cast: 121, chest: 208, peg: 114, hooked: 271 };
/** Pixels of a cast, and degrees a second of the swinging line. */
const REACH = 1000;
const SWINGING = 90;
/** Height at which the key lies when its peg is gone. */
const SHELF = 80;

/** Pixels from his feet to the upper edge, at least. */
const HEADROOM = 112;

/** x at which he stops before the rod and thinks: one step more, and he holds it for good. */
const BRINK = -395;
/** Casts after which he sees that none will ever help. */
const PATIENCE = 2;
const HANDS_FULL = startOver('两手都握着竿，\n没手拉钩子……\n重来吧');

/** To who has tapped the ring away and now brings the hook. */
const RING_GONE = startOver('环都没了，挂哪儿？\n重来吧');

/** To who pokes the rod. */
const ROD_STUCK = ['竿子插得真牢，\n拔都拔不动', '竿子不动，\n钩子倒晃个不停'];

/** The shark's, to who jumps on the line. */
const CHEERS = ['再蹦高点！\n脚滑一下嘛~', '我张着嘴呢，\n放心跳！', '嘴都张酸了……'];

/** To who would take the hook off the ring again. */
const TIED = '别解别解！\n就指着它过海呢';

const NO_LOCK = '门又没锁，\n要钥匙干嘛？';

/** 鲨口脱险2 Nothing that he can catch helps. Hung on the peg by hand, before he goes fishing, the line is a bridge. */
export class map120 extends mapBase {
  buttonGou = bind(ActionPad, this.onTouchButtonGou);
  nodeGan = bind();
  nodeGanArea = bind();
  nodeLine = bind(Tackle);
  nodeGou = bind();
  /** Wherever the hook swings while he fishes: a finger hardly hits the hook itself. */
  nodeSwing = bind();
  nodeDing = bind();
  nodeDingArea = bind();
  nodeKey = bind();
  nodeBaoXiang = bind();
  nodeBaoXiangSpine = bind();
  nodeBox = bind();
  nodeDoorEnd = bind();
  nodeDoorEndArea = bind();
  nodeShark = bind();
  /** The same shark, after the win. */
  nodeAcrobat = bind();
  nodeMonster = bind();
  nodeMonsterSprite = bind();
  nodeTempRoot = bind();

  _bLockRole = false;
  /** The bridge is made, or the key is caught. */
  _bEnd = false;
  private _casts = 0;
  private _misses = 0;
  private readonly _cheers = new Remarks(CHEERS);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeLine.bites = this._bites;
    registerTouchHandler(this.nodeGou, this.onTouchGou, this);
    onTap(this.nodeDing, () => this.onTouchDing());
    onLetGo(this.nodeSwing, () => this._bEnd || remark(this.nodeRole, HANDS_FULL));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    const isFree = () => !this._bLockRole;
    capsizeUnder(this.nodeRole, this.nodeBaoXiang, '我是宝箱，\n又不是宝船！', isFree);
    capsizeUnder(this.nodeRole, this.nodeBox, '一踩就翻，\n概不负责！', isFree);
    this._answerKey();
    this._answerRod();
    this._offerRod();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role && !this._bLockRole) this._lookUp();
  }

  /** On the line that pleases somebody below. */
  override jump(): void {
    const { nodeRole: hero, nodeShark: shark, nodeDing: ring } = this;
    const isOnLine = this._bEnd && hero.y > FALLING && hero.x < ring.x;
    if (isOnLine && !this._role.jumpCount) this._cheers.by(shark.children[0]);
    super.jump();
  }

  /** Who jumps on the line would leave the picture. */
  private _lookUp(): void {
    const rise = this.nodeRole.y + HEADROOM - mgrDirector.fullHeight / 2;
    this.getCameraNode().y = Math.max(0, rise);
  }

  private _offerRod(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      until(() => !this._bEnd && hero.x > BRINK && !this._role.jumpCount),
      call(() => this._hesitate()),
    );
    if (sceneOf(this).context.found)
      cutScene(
        this,
        delay(1.2),
        call(() => remark(hero, '趁手还空着，\n能干点什么？', 2)),
      );
    cutScene(
      this,
      until(() => !this._bEnd && overlaps(hero, this.nodeGanArea)),
      call(() => this.playLineAction()),
      takeRod(hero, STAND),
    );
  }

  /** The rod is taken on purpose only. */
  private _hesitate(): void {
    this.controls.releaseAll();
    remark(this.nodeRole, '一握竿，两手就没空了\n真要钓鱼？', 2);
  }

  /** A finger can't pull it out, but finds what is loose. */
  private _answerRod(): void {
    const answers = new Remarks(ROD_STUCK);
    this.nodeGan.on(TRIED, () => this._bLockRole || this._bEnd || answers.by(this.nodeRole));
  }

  /** The most golden thing here is good for nothing. */
  private _answerKey(): void {
    const { nodeRole: hero, nodeKey: key } = this;
    onLetGo(key, () => {
      wobble(key);
      remark(hero, NO_LOCK);
    });
    cutScene(
      this,
      until(() => !this._bLockRole && overlaps(hero, key)),
      call(() => wobble(key)),
      call(() => remark(hero, '叮当！\n留着当风铃吧~', 1, { toThe: 'left' })),
    );
  }

  // --- the bridge

  onTouchGou(event: EventTouchEx): void {
    if (this._bEnd) {
      if (event.isClick() || event.isPull()) this._keepTied();
      return;
    }
    if (this._bLockRole) {
      if (this.buttonGou.shown) remark(this.nodeRole, HANDS_FULL);
      return;
    }
    const { nodeLine: line, nodeDingArea: peg } = this;
    if (event.name === 'began') this._hushFlotsam();
    line.stretchTo(this.convertToWorldSpaceAR(event.getLocationIn(this)));
    if (event.name === 'began' || event.name === 'moved') return;
    if (peg.activeInScene && overlaps(line.hook, peg)) this._makeBridge();
    else {
      this._answerHook();
      line.node.runAction(seq(line.shorten(), turn(line.node.angle, 0, SWINGING)));
    }
  }

  /** The shark between them needs the room for its own words. */
  private _hushFlotsam(): void {
    const talkers = [this.nodeBaoXiang, this.nodeBox].filter(isSpeaking);
    cutScene(this, ...talkers.map(hush));
  }

  /** He has let go of the hook where it holds nothing. */
  private _answerHook(): void {
    const { nodeRole: hero, nodeShark: shark } = this;
    const answers: [at: Node, line: string, by?: Node][] = [
      [shark, '光钩子没鱼饵？\n差评！', shark.children[0]],
      [this.nodeBaoXiang, '太沉，拽不动'],
      [this.nodeBox, '空箱子勾它干嘛？'],
      [this.nodeKey, NO_LOCK],
      [this.nodeDoorEndArea, '拽门？\n掉海里咋办！'],
      [hero, '勾我干嘛？\n我又不是鱼！'],
    ];
    const isRingLeft = this.nodeDingArea.active;
    const met = answers.find(([at]) => isRingLeft && overlaps(this.nodeGou, at));
    if (met) {
      const [at, line, by = hero] = met;
      wobble(at, null);
      remark(by, line);
    } else if (!isRingLeft) remark(hero, RING_GONE);
    else if (++this._misses > 1) remark(hero, '得挂在结实的地方，\n绳子才绷得住');
    else remark(hero, '没挂住，荡回来了');
  }

  private _makeBridge(): void {
    this._bEnd = true;
    this.nodeLine.stretchTo(this.nodeDing.worldPosition, BARB);
    makeWalkable(this.nodeGan, this.nodeLine.node);
    onLetGo(this.nodeDing, () => this._keepTied());
    cutScene(
      this,
      hit(this.nodeDing, { sound: SOUND.hooked, scale: 0.4 }),
      until(() => this.nodeRole.x > this.nodeBaoXiang.x),
      call(() => remark(this.nodeShark.children[0], '外卖还会走钢丝？！')),
    );
  }

  /** What a takeaway can do, it can do as well. */
  override celebrateWin(): void {
    super.celebrateWin();
    followOnRope(this);
  }

  /** Up to the shark's head while it is on the line, down to the sea as soon as it falls. */
  override get winView(): WinView {
    const isOnLine = this.nodeAcrobat.activeInScene && this.nodeAcrobat.y > FALLING;
    return { at: this.find('overlook')!, above: isOnLine ? 80 : -80, width: 860 };
  }

  /** The bridge stays one, unless he is in the sea or at the rod. Who has crossed it no longer minds. */
  private _keepTied(): void {
    if (this._bLockRole) return;
    wobble(this.nodeDing);
    if (this.nodeRole.x < this.nodeDing.x) remark(this.nodeRole, TIED);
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
      call(() => remark(this.nodeRole, '那个环说不定还有用……')),
    );
  }

  /** He has fallen into the sea. */
  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeShark: shark } = this;
    this._bLockRole = true;
    splash(hero);
    shark.scaleX = hero.x < shark.x ? 1 : -1;
    // Beside the excuse of what he has jumped onto.
    const toThe = hero.x < shark.x ? 'right' : 'left';
    remark(shark.children[0], '外卖自己跳下来了！', undefined, { toThe });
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

  private get _bites(): Bite[] {
    const landed = () => this._bounceOff('钩到地球了！');
    return [
      {
        at: this.find('ring')!,
        when: () => this.nodeDingArea.active,
        onBite: () => this._hitRing(),
      },
      this._flotsam(this.nodeBaoXiang, '锁着的……'),
      this._flotsam(this.nodeBox, '空箱子……'),
      { at: this.nodeKey, onBite: () => this.playKeyAction() },
      { at: this.nodeDoorEndArea, onBite: () => this.playMenAction() },
      ...['cliff', 'shore'].map((land) => ({ at: this.find(land)!, onBite: landed })),
    ];
  }

  playLineAction(): void {
    const { nodeLine: line } = this;
    this._bLockRole = true;
    sceneOf(this).context.found = true;
    this.buttonGou.show();
    this.nodeSwing.active = true;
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

  private _hitRing(): void {
    wobble(this.nodeDing, null);
    this._bounceOff(startOver('咣！得用手挂……\n可手都握着竿呢！\n重来吧'));
  }

  /** Thrown, the hook holds on to neither ring nor land. */
  private _bounceOff(words: Line): void {
    const { nodeGou: hook, nodeRole: hero } = this;
    cutScene(
      this,
      hit(hook, { sound: SOUND.peg, scale: 0.4 }),
      call(() => remark(hero, words)),
      this.nodeLine.reelIn(),
      this.nodeLine.swingOn(),
    );
  }

  private _pullIn(thing: Node) {
    return seq(
      tug(this.nodeRole),
      this.nodeLine.reelIn(thing),
      this.nodeLine.swingOn(),
      call(() => thing.moveInto(this.nodeTempRoot)),
    );
  }

  private _flotsam(thing: Node, words: string): Bite {
    const { x } = thing;
    const fall = () => {
      remark(this.nodeRole, words);
      throwBack(thing, x);
    };
    return { at: thing, onBite: () => cutScene(this, this._pullIn(thing), call(fall)) };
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
      fling(hero),
      lose(1.8),
    );
  }
}
