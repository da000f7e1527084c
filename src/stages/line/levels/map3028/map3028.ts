import { call, delay, fadeOut, type Node, tweenTo, until, type Vec2 } from '@/engine';
import { bind, registerTouchHandler, Tools } from '@/framework';
import { GameWater } from '@/level/components/GameWater';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { AnswersTry, cutScene, onTap, remark, say, TRIED } from '@/level/kit';
import { holdStill, LineLevel, letGo, type Word } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { Standstill } from '@/stages/line/kit/Standstill';
import { GUTTER_IN_PLACE, GutterInPlace } from './GutterInPlace';

/** Pixels by which a drop raises the water, px/s at which it rises, and the height of a full pool. */
const WATER = { perDrop: 10, speed: 100 / 3, full: -85 };
/** Drops right of and below this place run down the far slope, and this many of them show it. */
const ASTRAY = { x: 380, y: -85, drops: 3 };
/** Pixels from its best place at which the gutter, let go, slips into it, and the seconds that it takes. */
const NEAR = 90;
const SLIP = 0.15;
/** Left of this x no line catches the tap's water. */
const SPOUT = 280;
const BANKS = { left: -170, right: 190 };
/** Pixels from its lower to its upper end by which a line leads water down. */
const SLOPE = 50;
/** Seconds until he sees that it is none for him to walk on. */
const SECOND_LOOK = 0.1;
/** Seconds in which his water may reach the pool before the real gutter has a word to say. */
const GRACE = 1.5;
const GUTTER_SAYS = ['我是水槽，\n专门接水~', '我有腿，\n拽我走就是！'];
/** Left of the door: the tap's water falls on its right. */
const BESIDE_THE_DOOR = { at: { x: -56, y: 90 }, toThe: 'left' } as const;
/** Lower, clear of the ribbon. */
const ON_THE_CARD = { at: { x: -50, y: 50 }, toThe: 'left' } as const;

/** What a lost attempt leaves to the next one: the height of the water, and where the gutter stood when it rose. */
interface Kept {
  water: number;
  gutter: Vec2;
}

/**
 * The door floats in a low pool, far below any bridge. The tap misses the pool, but there is a gutter. Once it has come
 * up, its raft bears the end of a bridge.
 */
export class map3028 extends LineLevel {
  nodeWaterRoot = bind();
  nodePhysicLine = bind();
  nodeDoorEnd = bind();
  nodeDeck = bind();

  override complaint = '门还在下面呢，重来吧';
  override advice: LineLevel['advice'] = [
    '水涨了，门就会浮上来吧？',
    '水龙头够不着池子，拿什么接？',
  ];
  override taunt: Word = ['CC_nodeDoorEnd', '水太浅，我上不了岸！', BESIDE_THE_DOOR];
  override cheer: Word = ['CC_nodeDoorEnd', '水都没满，你就下来了？', BESIDE_THE_DOOR];
  override inkling: LineLevel['inkling'] = GutterInPlace;

  private _waveToY = 0;
  private _low = 0;
  private _maker: GameWaterMaker = null!;
  /** He lets the player fill the pool first. */
  private _bWaits = false;

  private get _bFull(): boolean {
    return this._waveToY >= WATER.full;
  }

  override init(): void {
    const gutter = this.find('gutter')!;
    const tap = this.find('warerMaker')!;
    this._maker = tap.getComponent(GameWaterMaker)!;
    holdStill(this.nodeRole);
    this.useOwnSurface(this.nodePhysicLine);
    this.beckon(gutter, tap);
    this._low = this.nodeWaterRoot.y;
    this._waveToY = this._low;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater });
    this._takeOver(gutter);
    registerTouchHandler(gutter, (event) => event.isPull() && slipIntoPlace(gutter), this);
    this._letThemSpeak(gutter);
  }

  /** Nobody fills the pool twice because of a bad bridge. */
  private _takeOver(gutter: Node): void {
    const kept = this.kept as Kept | undefined;
    if (!kept) return;
    gutter.setPosition(kept.gutter.x, kept.gutter.y);
    this._low = kept.water;
    this._waveToY = kept.water;
    this.nodeWaterRoot.y = kept.water;
    if (!this._bFull) {
      // What has led the water there may have been a line, which is gone.
      if (isInPlace(gutter)) this._maker.toggle();
      return;
    }
    this.taunt = '水还在，就差一座桥！';
    this.advice = ['桥要够长，两头都搭稳！', '一头搭这边，一头搭到对岸！'];
    this.inkling = [0, 0.5];
  }

  private _letThemSpeak(gutter: Node): void {
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    let taps = 0;
    onTap(gutter, () => {
      if (remark(gutter, GUTTER_SAYS[Math.min(taps, 1)], 1.8)) taps++;
    });
    hero.addComponent(AnswersTry);
    hero.on(TRIED, () => remark(hero, '戳我没用，我又不会浮~'));
    door.on(TRIED, () => {
      remark(door, this._bFull ? '到岸啦，快过来~' : '水再高点，我就上去了', 1.6, BESIDE_THE_DOOR);
    });
    this.greet(1.2, say(hero, '门怎么泡在坑里？', { hold: 1.8, toThe: 'right' }));
    const miss = () => {
      if (this._waveToY === this._low) remark(door, '哎，水都流外头了！', 1.8, BESIDE_THE_DOOR);
    };
    cutScene(
      this,
      until(() => this._runsAstray()),
      call(miss),
    );
    cutScene(
      this,
      until(() => this.nodeWaterRoot.y > WATER.full - 1),
      call(() => this._land()),
    );
  }

  private _runsAstray(): boolean {
    const drops = this.getComponentsInChildren(GameWater);
    const astray = drops.filter(({ node }) => node.x > ASTRAY.x && node.y < ASTRAY.y);
    return astray.length >= ASTRAY.drops;
  }

  /** No picture shows what is done already. */
  override update(dt: number): void {
    super.update(dt);
    const gutter = this.find('gutter');
    const tips = this.nodeTips;
    if (!gutter || !tips) return;
    for (const { children } of [this, tips]) {
      const picture = children.find(({ name }) => name === GUTTER_IN_PLACE.name);
      if (picture) picture.active = !isInPlace(gutter);
    }
    tips.getChildByName('hand')!.active = !this._maker.bOpend;
  }

  override onFirstStroke(stroke: Node): void {
    letGo(this.nodeRole);
    this.setOff();
    if (this._bFull || !isGutter(stroke)) return;
    // Low above dry ground, it is half a bridge.
    if (!this._maker.bOpend && heightOf(stroke) < SLOPE) return;
    this._bWaits = true;
    cutScene(
      this,
      delay(SECOND_LOOK),
      call(() => this.rightEnd()),
      say(this.nodeRole, '你在接水？那我等等！', { hold: 1.6 }),
      delay(GRACE),
      call(() => this._offerGutter()),
    );
  }

  /** What is drawn tips over, and the water runs down the far slope. */
  private _offerGutter(): void {
    const gutter = this.find('gutter')!;
    const bRises = this._waveToY > this._low;
    if (this._bWaits && !bRises) remark(gutter, '画的会歪，\n我可不会~', 2);
  }

  /** Only what begins on his bank is something to walk on. */
  override onStroke(stroke: Node): void {
    if (!this._bWaits || spanOf(stroke).from > BANKS.left) return;
    this._bWaits = false;
    this.setOff();
  }

  /** Nobody waits who has been pushed out of the picture. */
  private get _isWaiting(): boolean {
    return this._bWaits && !this.getComponent(Standstill)?.bOutOfSight;
  }

  override isHopeless(): boolean {
    return !this._isWaiting;
  }

  /** A pool that may still be filled is worth waiting for. */
  override isUnderway(): boolean {
    return super.isUnderway() || (this._isWaiting && this.nodeWaterRoot.y < WATER.full - 1);
  }

  /** The door rises with the water, being its child. */
  onMsgGameWater(): void {
    if (this._bFull) return;
    const water = this.nodeWaterRoot;
    const y = Math.min(WATER.full, this._waveToY + WATER.perDrop);
    this._waveToY = y;
    water.stopAllActions();
    water.runAction(tweenTo((y - water.y) / WATER.speed, { y }));
    const { x, y: height } = this.find('gutter')!;
    this.kept = { water: y, gutter: { x, y: height } } satisfies Kept;
  }

  /** The door has come up to the banks. */
  private _land(): void {
    this.complaint = '门都上来了，桥没搭好！重来吧';
    this.cheer = ['CC_nodeDoorEnd', '泡个澡真舒服~', BESIDE_THE_DOOR];
    this.nodeDeck.active = true;
    // It has said so in the attempt that was lost.
    if (this._maker.bOpend) remark(this.nodeDoorEnd, '够啦够啦，我到岸了！', 1.8, BESIDE_THE_DOOR);
    if (this._bWaits) remark(this.nodeRole, '就差一座桥啦！', 2);
  }

  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    if (loss.harm === 'drown' && this._bFull) {
      remark(this.nodeDoorEnd, '我上来了，你倒下去了？', 1.8, BESIDE_THE_DOOR);
    }
  }

  /** Nobody stands in the doorway with water running down his face. */
  override applaud(): void {
    super.applaud();
    this._maker.bOpend = false;
    this.find('stream')?.runAction(fadeOut(0.3));
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const line = this._bFull ? '喂，还没搓背呢！' : '那我的泡泡浴呢？';
    this.speakOnCard(say(this.nodeDoorEnd, line, { hold: 2.2, ...ON_THE_CARD }));
  }
}

const isInPlace = (gutter: Node): boolean => Tools.pDistance(gutter, GUTTER_IN_PLACE) <= NEAR;

/** Under a tap that only drips, a gutter that is a little short looks right. */
function slipIntoPlace(gutter: Node): void {
  const { x, y } = GUTTER_IN_PLACE;
  if (isInPlace(gutter)) gutter.runAction(tweenTo(SLIP, { x, y }));
}

const heightOf = (stroke: Node): number => {
  const ys = stroke.getComponent(PhysicLine)!.points.map(({ y }) => y);
  return Math.max(...ys) - Math.min(...ys);
};

function spanOf(stroke: Node): { from: number; to: number } {
  const xs = stroke.getComponent(PhysicLine)!.points.map(({ x }) => x + stroke.x);
  return { from: Math.min(...xs), to: Math.max(...xs) };
}

/** It leads from below the tap to the pool, and is no bridge. */
function isGutter(stroke: Node): boolean {
  const { from, to } = spanOf(stroke);
  return from > BANKS.left && from < BANKS.right && to > SPOUT;
}
