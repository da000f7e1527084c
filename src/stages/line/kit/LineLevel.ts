import { type Action, call, color, delay, fadeIn, forever, type Node, seq, until } from '@/engine';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  BESIDE_EXIT,
  cutScene,
  knockDown,
  lastWord,
  play,
  puff,
  remark,
  type Saying,
  say,
  sound,
  stageTime,
  startOver,
  wobble,
} from '@/level/kit';
import { HeroFate } from '@/level/kit/actors/HeroFate';
import { showTipBelow } from '@/level/showLevelTip';
import type { vGameLineScene } from '../scene/vGameLineScene';
import { bodyOf, flatten, holdStill } from './bodies';
import { PhysicLine } from './PhysicLine';
import { rested, standstill } from './standstill';

/** Seconds in which those who have won fade, and after which the card on which they are back is open. */
export const FADE = 0.5;
const CARD_OPEN = 0.8;
const COUNTDOWN = {
  winning: { ink: color('#d9ffc2'), edge: color('#2e7d4f') },
  losing: { ink: color('#ffe08a'), edge: color('#c9533f') },
};
/** Seconds from one wobble to the next. */
const BECKON_EVERY = 3;
/** Seconds in which everybody has arrived. */
const FIRST_LOOK = 1.7;
/** Seconds that who is still on his way gets at most when the time is over, and after which he counts as standing. */
const ON_HIS_WAY = { atMost: 5, stands: 0.4 };

/** What somebody says, who is found by his node's name; a mere line is the hero's. */
export type Word = string | readonly [by: string, line: string, how?: Saying];

/** Where a door speaks on the card. Beside it, its words would be taken for those of the hero in its doorway. */
export const FROM_ITS_ARCH = {
  left: { at: { x: -44, y: 122 }, toThe: 'left' },
  right: { at: { x: 44, y: 122 }, toThe: 'right' },
} as const;

interface Blow {
  /** Pixels above his feet at which it pops. */
  popAt?: number;
  sound?: number;
}

/** The next surface is a copy of the last stroke, and must not inherit this. */
class StrokeMsg extends GameBodyMsg {
  override get transient(): boolean {
    return true;
  }
}

/** Base of the levels in which the player draws. Nothing happens in most of them until the first stroke is finished. */
export class LineLevel extends mapBase<vGameLineScene> {
  /** The hero has to last until the countdown ends: that wins, where else it loses. */
  bHoldsOut = false;
  /** What is said, once, when nothing moves any more; nothing in levels where something may still come. */
  complaint: Word = '走不过去了';
  /** What is said of a loss when the next attempt begins, and of a win on its card, which shows 250 px to each side of him. */
  taunt: Word = '';
  cheer: Word = '';

  _bGameStart = false;
  /** He is down, or has won, though the scene may not have been told yet. */
  _bDead = false;
  _bEnd = false;
  /** Somebody has said that it has come to nothing. */
  _bComplained = false;
  private _pad: Node | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // A loss counts as decided, whoever has sent it.
    this.registerListeners({ [GameMsgStrs[GameMsgIds.dead]]: () => (this._bDead = true) });
    this.init();
    this.tintCountdown(this.bHoldsOut ? 'winning' : 'losing');
    if (!this.taunt || !this.context.gameSceneRef.context.bFail) return;
    cutScene(this, delay(FIRST_LOOK), this.utter(this.taunt));
  }

  /** Its colour tells what its end will bring. */
  tintCountdown(prospect: keyof typeof COUNTDOWN): void {
    if (!this._labelTime) return;
    this._labelTime.node.color = COUNTDOWN[prospect].ink;
    this._labelTime.outlineColor = COUNTDOWN[prospect].edge;
  }

  /** Sets the level up. */
  init(): void {}

  /** Each stroke, when it is finished and has its body. */
  onStroke(_stroke: Node): void {}

  /** The first one, after `onStroke`. */
  onFirstStroke(_stroke: Node): void {}

  override onDrawEndCallback(): void {
    const stroke = this._pad ?? this.getPhysicLineNode()!;
    this.onStroke(stroke);
    if (this._bGameStart) return;
    this._bGameStart = true;
    this.onFirstStroke(stroke);
    if (stroke.getComponent(PhysicLine)!.bCrumb) {
      showTipBelow('点一下，只有一个点');
    }
    if (this.bHoldsOut || !this.complaint) return;
    cutScene(
      this,
      until(standstill(this)),
      call(() => this.complain()),
    );
  }

  /** Who is down has not held out. Where the time is lost, who is still on his way may finish. */
  override onTimeOverCallback(): void {
    if (this._bEnd || (this.bHoldsOut && this.isDown)) return;
    if (this.bHoldsOut) {
      this._bEnd = true;
      this.sendMsg(GameMsgStrs[GameMsgIds.end]);
      return;
    }
    const latest = stageTime(this) + ON_HIS_WAY.atMost;
    const isLate = () => stageTime(this) > latest;
    const stands = rested(this, ON_HIS_WAY.stands);
    cutScene(
      this,
      until(() => this.isDown || stands() || isLate()),
      call(() => this._bEnd || this._runOut(isLate())),
    );
  }

  /** Nobody arrives any more. Who was still on his way hears why. */
  private _runOut(bOnHisWay: boolean): void {
    if (!this.isDown) holdStill(...this.travellers);
    if (bOnHisWay) remark(this.nodeRole, '时间到！');
    this.sendMsg(GameMsgStrs[GameMsgIds.dead]);
  }

  /** Who has to arrive somewhere. */
  get travellers(): readonly Node[] {
    return [this.nodeRole];
  }

  /** He is stung, shot, drowned or the like. */
  get isDown(): boolean {
    return this._bDead || !!this.nodeRole.getComponent(HeroFate)?.bSealed;
  }

  // --- what is said

  private _parse(word: Word): [who: Node, line: string, how?: Saying] {
    const [by, line, how] = typeof word === 'string' ? ['', word] : word;
    return [(by && this.find(by)) || this.nodeRole, line, how];
  }

  /** A step. */
  utter(word: Word): Action {
    const [who, line, how] = this._parse(word);
    return say(who, line, { hold: 1.8, ...how });
  }

  /**
   * It has come to nothing so far: he says so once. After a `last` word no stroke helps, and the restart button beckons,
   * as it does when none is left.
   */
  complain(last?: string): void {
    if ((this._bComplained && !last) || this._bEnd || this.isDown) return;
    this._bComplained = true;
    const [who, line, how] = this._parse(this.complaint);
    const isOver = !!last || this.drawedCount >= this.canDrawCount;
    remark(who, isOver ? startOver(last ?? line) : line, undefined, how);
  }

  /** Who has faded is back on the card, where there is room for a last word. Who has gone into a door comes out by himself. */
  override celebrateWin(): void {
    super.celebrateWin();
    for (const one of this.travellers) if (bodyOf(one).enabled) one.runAction(fadeIn(FADE));
    if (!this.cheer) return;
    const [who, line, how] = this._parse(this.cheer);
    const side = who.x > this.context.camera.x ? 'left' : 'right';
    const place = who.getComponentInChildren(GameDoorEnd) ? FROM_ITS_ARCH : BESIDE_EXIT;
    cutScene(this, delay(CARD_OPEN), lastWord(who, line, how ?? place[side]));
  }

  // --- where strokes are drawn

  /** Nothing can be drawn while it is hidden. */
  showSurface(bShown: boolean): void {
    this.getPhysicLineNode()!.active = bShown;
  }

  /** Strokes are drawn on the level's `OwnSurface`, under the things that can be tapped. */
  useOwnSurface(surface: Node): void {
    this.showSurface(false);
    this.context.physicLineNode = surface;
  }

  /** Who has only drawn so far won't think of touching things: these wobble until the first stroke. */
  beckon(...things: Node[]): void {
    const stir = () => {
      for (const thing of this._bGameStart ? [] : things) wobble(thing, null);
    };
    this.runAction(forever(seq(delay(BECKON_EVERY), call(stir))));
  }

  /** One stroke is drawn, on the level's `DrawingPad`. What becomes of it is the level's affair. */
  usePad(pad: Node): void {
    this.showSurface(false);
    this.canDrawCount = 1;
    this._pad = pad;
  }

  /** The level hears when this stroke touches the hero. */
  reportTouch(stroke: Node, msgId: GameMsgIds): void {
    stroke.addComponent(StrokeMsg, { msgId });
  }

  // --- the hero

  /** He walks to the right, so many seconds from now. */
  setOff(after = 0): void {
    const walk = () => this.rightBegin();
    if (after === 0) walk();
    else cutScene(this, delay(after), call(walk));
  }

  /** A step: what he was after has got away, so he stays in the picture and says his last word. */
  giveUp(last: string): Action {
    return seq(
      call(() => this.rightEnd()),
      play(this.nodeRole, 'shengqi_idle'),
      call(() => this.complain(last)),
    );
  }

  /** A step: somebody is hit, falls over and stays down. */
  strikeDown(who: Node, { popAt = 70, ...blow }: Blow = {}): Action {
    const land = () => {
      flatten(who);
      const { x, y } = who.worldPosition;
      puff(who, { x, y: y + popAt }, null);
    };
    return seq(knockDown(who, { pop: false }), sound(blow.sound ?? null), call(land));
  }

  /** Plays a loss, such as `strikeDown(hero), lose(0.5)`, unless the level is decided already. */
  loseBy(...steps: Action[]): void {
    if (this._bDead || this._bEnd) return;
    this._bDead = true;
    this.tintCountdown('losing');
    cutScene(this, ...steps);
  }
}
