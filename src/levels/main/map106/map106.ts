import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  Label,
  later,
  moveTo,
  on,
  put,
  until,
  worldToScreen,
} from '@/engine';
import { bind, bindSeries, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, freeHero, lockHero, pose, say, sound, win } from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { showLevelTip, UNDERFOOT } from '@/level/showLevelTip';
import { Bedtime, Dream } from '@/sets/bed';
import { pointAt, Wheel } from '@/sets/wheel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { playAnimNodeOnce } from '@/shell/effects/oneShots';
import { riggedDraw } from './riggedDraw';

const SOUND = { ticket: 240, fireworks: 131 };
/** Seconds of dusk and dawn. */
const DUSK = 0.5;
/** Degrees of one number on the wheel. */
const SECTOR = 60;
/** The way of the god of wealth through the dream. */
const CROSSING = { seconds: 3.75, to: -750 };

/** 欧气满满: he can't win the lottery, except in his dreams. There the god of wealth shows him the next draw. */
export class map106 extends mapBase {
  nodeBed = bind(Bedtime);
  nodeNight = bind(Dark);
  nodeCloud = bind(Dream);
  nodeMonster1 = bind();
  labelNum1 = bind(Label);
  nodeGirlSpine = bind();
  nodeWheel = bind(Wheel);
  nodeWheelHand = bind();
  nodeWheelPoint = bind();
  nodeTicket = bind();
  labelTicketNum = bindSeries(Label);
  nodeReward = bindSeries();
  labelReward = bindSeries(Label);
  nodeYHPos = bindSeries();

  _bTurning = false;
  /** A lost draw has made him tired. */
  _bCanBed = false;
  /** What he has dreamt; it holds for one draw. */
  _correctNums: number[] | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeNight.fall();
    cutScene(this, this.nodeBed.lieDown(this.nodeRole, { seconds: 0 }));
    this.controls.onFirstMove(() => this.tryStartGame(), { onlyStarts: ['left', 'right', 'jump'] });
    registerTouchHandler(this.nodeWheelPoint, this.onTouchWheelPoint, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  tryStartGame(): void {
    this.nodeNight.lift(DUSK);
    cutScene(this, this.nodeBed.getOut(this.nodeRole));
  }

  // --- the lottery

  onTouchWheelPoint(event: EventTouchEx): void {
    if (this._bTurning) return;
    pointAt(this.nodeWheelHand, this.convertToWorldSpaceAR(event.getLocationIn(this)));
  }

  onMsgGameMap1(): void {
    this.disableRoleMove();
    mgrDirector.openDialog('vLotteryTicketDialog', {
      fOnNumCallback: (chosen: number[] | null) =>
        chosen ? this._draw(chosen) : this.enableRoleMove(),
    });
  }

  private _draw(chosen: number[]): void {
    const drawn = this._correctNums ?? riggedDraw(chosen);
    for (const [i, label] of this.labelTicketNum.entries()) label.text = String(chosen[i]);
    for (const node of [this.nodeTicket, ...this.nodeReward]) {
      node.stopAllActions();
      node.opacity = 0;
    }
    cutScene(
      this,
      sound(SOUND.ticket),
      on(this.nodeTicket, fadeIn(1)),
      call(() => (this._bTurning = true)),
      ...drawn.flatMap((digit, i) => [delay(i > 0 ? 0.5 : 0), ...this.doTurn(digit, i)]),
      later(() => (drawn.every((digit, i) => digit === chosen[i]) ? this._won() : this._lost())),
    );
  }

  doTurn(digit: number, index: number): Action[] {
    let bStopped = false;
    const target = () => this.nodeWheelHand.angle + SECTOR * (digit - 1);
    return [
      call(() => this.nodeWheel.spinTo(target(), () => (bStopped = true))),
      until(() => bStopped),
      call(() => (this.labelReward[index].text = String(digit))),
      call(() => this.nodeReward[index].runAction(fadeIn(0.5))),
    ];
  }

  private _won(): Action[] {
    for (const spot of this.nodeYHPos) {
      const { x, y } = worldToScreen(spot, spot.worldPosition);
      playAnimNodeOnce('vyl_yanhua_01', x, y);
    }
    return [
      sound(SOUND.fireworks),
      pose(this.nodeRole, 'dance'),
      call(() => showLevelTip('恭喜你，中奖了~', UNDERFOOT)),
      win(1),
    ];
  }

  private _lost(): Action[] {
    this._correctNums = null;
    this._bTurning = false;
    this._bCanBed = true;
    const clear = () => {
      for (const node of [this.nodeTicket, ...this.nodeReward]) node.runAction(fadeOut(0.3));
    };
    return [
      freeHero(),
      call(() => showLevelTip('很遗憾，没有中奖~', UNDERFOOT)),
      delay(1),
      call(clear),
      say(this.nodeGirlSpine, '想中奖？做梦去吧！', { hold: 2 }),
    ];
  }

  // --- the dream

  onMsgGameMap2(): void {
    const { nodeRole: hero, nodeBed: bed, nodeCloud: cloud, nodeMonster1: god } = this;
    if (bed.isTaken) return;
    if (!this._bCanBed) {
      showLevelTip('刚起床，先去转转吧~');
      return;
    }
    this._bCanBed = false;
    this._correctNums = this.nodeReward.map(() => Tools.random(6));
    this.nodeNight.fall(DUSK);
    cutScene(
      this,
      lockHero(),
      all(bed.lieDown(hero), cloud.open()),
      ...this._correctNums.flatMap((digit) => [
        call(() => (this.labelNum1.text = String(digit))),
        on(god, put({ x: 0 }), moveTo(CROSSING.seconds, CROSSING.to, 0)),
      ]),
      call(() => this.nodeNight.lift(DUSK)),
      cloud.close(),
      bed.getOut(hero),
      freeHero(),
    );
  }
}
