import {
  all,
  call,
  delay,
  easeInOut,
  forever,
  jumpTo,
  moveTo,
  type Node,
  on,
  physics,
  seq,
  sineInOut,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, remark, say, setBodily } from '@/level/kit';
import { BeeLevel, FLOOR, GameBee, strokeCrosses } from '@/stages/line/kit';
import { GameBeeMaker } from '@/stages/line/kit/GameBeeMaker';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** The wind takes the hat so many pixels to each side. */
const GUST = { reach: 500, seconds: 2 };
/** Of the customer, whose legs, belly and head are bees: where his hat sits, and seconds in which they dress up. */
const CUSTOMER = { hat: 154, seconds: 0.6 };
const FIGURE = [
  [-18, 22],
  [18, 22],
  [-20, 56],
  [20, 56],
  [0, 88],
  [0, 120],
];

const OVER_A_BEE = { at: { x: 0, y: 30 } };
/** Pixels within which a line lies on all sides of who is caught in a box. */
const BOX = 260;

/** A line lies to each side of it. */
function isBoxedIn({ worldPosition: at }: Node): boolean {
  const ways = [
    [BOX, 0],
    [-BOX, 0],
    [0, BOX],
    [0, -BOX],
  ];
  return ways.every(([x, y]) =>
    physics
      .rayCast(at, { x: at.x + x, y: at.y + y })
      .some(({ node }) => node.getComponent(PhysicLine)),
  );
}

/** The first bees, on level ground: a dome will do. They want back the honey that he sells. */
export class map3049 extends BeeLevel {
  nodeHat = bind();
  nodeCustomer = bind();

  override advice = '四面八方都得围严实！';
  override taunt = ['CC_nodeBeeMaker', '不还蜜，就蜇脸！'] as const;
  override cheer = '今天不营业！';
  private _bDressedUp = false;
  private _bJailed = false;

  override init(): void {
    const blow = (x: number) => tweenTo(GUST.seconds, { x }).ease(easeInOut(1.5));
    this.nodeHat.runAction(forever(seq(blow(GUST.reach), blow(-GUST.reach))));
    this.greet(
      1.2,
      say(this.nodeRole, '卖蜂蜜啦！新鲜的！', { hold: 1.6 }),
      this.utter(['CC_nodeBeeMaker', '那不是我们丢的吗？！']),
    );
  }

  /** A box round the hive falls off it, and takes along whoever is outside already. */
  override onFirstStroke(): void {
    let caught: GameBee | undefined;
    cutScene(
      this,
      until(() => {
        caught = this._bees.find((bee) => isBoxedIn(bee.node));
        return !!caught && this._bees.some((bee) => bee.bFollow && !isBoxedIn(bee.node));
      }),
      delay(0.5),
      call(() => {
        if (!this._bDead && !this._bEnd)
          remark(caught!.node, '别管我，兄弟们冲！', 1.6, OVER_A_BEE);
      }),
    );
  }

  private get _bees(): GameBee[] {
    return this.getComponentsInChildren(GameBee).filter((bee) => bee.node.activeInScene);
  }

  /** What they can't take they try to buy, all six under one hat. */
  override applaud(): void {
    const bees = this._bees;
    const { bShutIn } = this.nodeBeeMaker.getComponent(GameBeeMaker)!;
    // Under a wide roof he would stand inside already.
    const bOutside = strokeCrosses(this.nodeRole, this.nodeCustomer);
    this._bJailed = bShutIn;
    if (bShutIn || !bOutside || bees.length < FIGURE.length) {
      super.applaud();
      return;
    }
    this._bDressedUp = true;
    const hat = this.find('hat')!;
    const { x } = this.nodeCustomer;
    const { hat: top, seconds } = CUSTOMER;
    const places = bees.slice(0, FIGURE.length).map((bee, i) => {
      const [aside, above] = FIGURE[i];
      bee.followTarget = null;
      bee.setAngle(180);
      setBodily(bee.node, false);
      bee.node.moveInto(this);
      return on(bee.node, moveTo(seconds, x + aside, FLOOR + above).ease(sineInOut));
    });
    hat.moveInto(this);
    cutScene(
      this,
      all(...places, on(hat, jumpTo(seconds, x, FLOOR + top, 40))),
      call(() => remark(hat, '老板买蜜！我不是蜜蜂~', 1.6)),
    );
  }

  /** The card leaves room for his answer. */
  override celebrateWin(): void {
    super.celebrateWin();
    if (!this._bDressedUp && !this._bJailed) return;
    this.speakOnCard(this.utter(this._bJailed ? '买罐蜜，就放人！' : this.cheer));
  }

  override get winView(): WinView {
    if (this._bJailed) return { at: this, above: -100, width: 780 };
    return this._bDressedUp ? { at: this, above: -135, width: 620 } : super.winView;
  }
}
