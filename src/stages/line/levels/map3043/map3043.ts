import { type Action, call, delay, physics, seq, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { appear, cutScene, hit, lastWord, sound, standsOn, vanish } from '@/level/kit';
import { Fountain } from '@/sets/geyser';
import { LineLevel, strokeCrosses } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

const CLICK = 135;
const NOBODY_PRESSED = '没人按按钮，重来吧';
const WALLED_IN = '墙是给我画的？重来吧';
const TOO_STEEP = '这楼梯太陡啦！重来吧';
/** Left of this x he has not come to the lift, and above this y he is not on it either while it is down. */
const LIFT = { x: 130, y: -170 };

const LAZY_LIFT = '一笔也能叫来，信不信？';
const STAIRS = '电梯？我走楼梯~';

const BONK = 134;
/** Pixels from his middle to the top of his head. */
const HEAD = 40;
const BUMPED = '咚！桌子比我矮！重来吧';
/** Seconds after which whoever has only brushed the table has got on by so many pixels. */
const BRUSH = { seconds: 0.25, way: 25 };
/** Pixels above his soles. No stroke that he walks on gets as high. */
const LEGS = { shin: 8, knee: 44 };

/** Seconds from the opening of the card until the last word. */
const CARD_OPEN = 1;
/** From the button to above what lies on it. */
const ABOVE_THE_BUTTON = { at: { x: 0, y: 60 } };

/** The button sends the lift up for good. Pressed at once, it sends it up without the hero. */
export class map3043 extends LineLevel {
  nodeFountain1 = bind(Fountain);
  nodeMovePlatform1 = bind();
  nodeSwitchUp = bind();
  nodeSwitchDown = bind();
  nodeSwitchCheckPos1 = bind();
  nodeSwitchCheckPos2 = bind();

  override complaint = '电梯没等我！重来吧';
  override advice = '别急着按，等我站上去！';
  override taunt = ['shark', '坐什么电梯，坐我！'] as const;
  override cheer = '这电梯，真准时！';

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** Over a low stroke he gets by with his head at the table. */
  onMsgGameMap1(): void {
    const { x } = this.nodeRole;
    const tell = call(() => {
      if (this._isWedged(x)) this._bump();
    });
    cutScene(this, delay(BRUSH.seconds), tell);
  }

  /** A ramp holds him up, or he is being squeezed through it. The lift takes him past the table's edge. */
  private _isWedged(x: number): boolean {
    if (this.bMissTold || standsOn(this._role, this.nodeMovePlatform1)) return false;
    return this.nodeRole.x < x + BRUSH.way || this._isPierced;
  }

  private get _isPierced(): boolean {
    const { x, y } = this.nodeRole.worldPosition;
    const met = physics.rayCast({ x, y: y + LEGS.knee }, { x, y: y + LEGS.shin });
    return met.some(({ node }) => node.getComponent(PhysicLine));
  }

  private _bump(): void {
    this.rightEnd();
    cutScene(this, hit(this.nodeRole, { sound: BONK, y: HEAD }));
    this.tellMiss(BUMPED);
  }

  override onFirstStroke(): void {
    this.setOff();
    cutScene(
      this,
      until(() => this.checkSwitch()),
      this.playFountainAction(),
    );
  }

  override tellMiss(words = this._reason): void {
    super.tellMiss(words);
  }

  private get _reason(): string {
    const { x, y } = this.nodeRole;
    if (x < LIFT.x) return WALLED_IN;
    if (this.nodeSwitchDown.active) return this.complaint;
    return y > LIFT.y ? TOO_STEEP : NOBODY_PRESSED;
  }

  /** Who has pressed it with a stroke of its own hears that one would have done. */
  override applaud(): void {
    if (!this.nodeSwitchDown.active) this.cheer = STAIRS;
    else if (this.drawedCount > 1) this.cheer = LAZY_LIFT;
    super.applaud();
  }

  /** What has pressed the button is left behind, or else the button is. */
  override celebrateWin(): void {
    super.celebrateWin();
    const word = this.nodeSwitchDown.active
      ? lastWord(this.nodeSwitchDown, '电梯是我按的，\n怎么他坐走了？', ABOVE_THE_BUTTON)
      : lastWord(this.nodeSwitchUp, '都不按我？\n我红给谁看！');
    cutScene(this, delay(CARD_OPEN), word);
  }

  playFountainAction(): Action {
    return seq(
      vanish(this.nodeSwitchUp),
      appear(this.nodeSwitchDown),
      sound(CLICK),
      this.nodeFountain1.rise('high'),
    );
  }

  checkSwitch(): boolean {
    return strokeCrosses(this.nodeSwitchCheckPos1, this.nodeSwitchCheckPos2);
  }
}
