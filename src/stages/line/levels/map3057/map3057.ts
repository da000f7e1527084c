import {
  Animation,
  all,
  call,
  delay,
  forever,
  jumpBy,
  jumpTo,
  moveTo,
  type Node,
  on,
  rotateTo,
  seq,
  sineInOut,
  until,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, figureOf, lineOf, remark, say, setBodily } from '@/level/kit';
import {
  BeeLevel,
  bodyOf,
  GameBee,
  holdStill,
  lengthOf,
  placesOf,
  type Word,
} from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { Blades } from './Blades';

/** A line over the roof and right of this x hangs before the cave, and the mower bites into it at this height. */
const CURTAIN = { from: -170, roof: 0, bitten: -90 };
/** From the mower's middle to its teeth when it hangs by them, its angle then, and seconds for the leap and a swing. */
const HANGING = { x: 8, y: 46, angle: -72, swing: 9, leap: 0.45, seconds: 0.5 };
/** How far it drives for what is left over, and its pixels a second. */
const DESSERT = { from: -235, to: 175, speed: 260 };

/** What it cries at each leap for what it can't reach, and seconds and pixels of one. */
const LEAPING = '嘿！……嘿！';
const HOP = { seconds: 0.6, height: 50 };

/** Degrees by which a wall leans that is about to lie down, and share of its length that is height in one without a foot. */
const TIPPED = 35;
const POST = 0.8;

const TO_THE_RIGHT = { at: { x: 44, y: 70 }, toThe: 'right' } as const;
const ON_THE_CARD = { at: { x: 44, y: 25 }, toThe: 'right' } as const;

/** A mower clears away whatever stands before the cave. A curtain hangs from its roof instead. */
export class map3057 extends BeeLevel {
  nodeHat = bind();

  override advice = ['墙得站稳，还得躲着它！', '割草机见什么割什么，可割不到洞顶'];
  override taunt = ['CC_nodeHat', '我够得着的，都归我！'] as const;
  override siege: readonly Word[] = [
    ['CC_nodeHat', '就差一点点，够不着！'],
    ['CC_nodeBeeMaker', '割草的，你倒是跳呀！'],
    ['CC_nodeHat', LEAPING],
  ];
  private _bite: Vec2 | null = null;
  private _bTipped = false;

  override init(): void {
    const blades = this.nodeHat.getComponent(Blades)!;
    blades.onMeal = () => void (this._bEnd || remark(this.nodeHat, '嗝~还有吗？', 1.6));
    const { seconds, height } = HOP;
    const hop = () => jumpBy(seconds, 0, 0, height);
    cutScene(
      this,
      until(() => lineOf(this.nodeHat) === LEAPING),
      on(figureOf(this.nodeHat)!.node, hop(), hop()),
    );
    this.greet(1, say(this.nodeHat, '谁挨着我，我割谁~', { hold: 1.8 }));
  }

  override onStroke(stroke: Node): void {
    super.onStroke(stroke);
    const blades = this.nodeHat.getComponent(Blades)!;
    blades.watch(stroke);
    const { points } = stroke.getComponent(PhysicLine)!;
    const bPost = Math.abs(points[0].y - points.at(-1)!.y) > POST * lengthOf(points);
    const fallen = bPost ? '墙倒啦！\n它没脚，站不住……' : '倒啦！\n没站稳……';
    cutScene(
      this,
      until(() => Math.abs(stroke.angle) > TIPPED),
      call(() => {
        this._bTipped = true;
        const words = blades.hasCut(stroke) ? '我的线！\n让它给割了……' : fallen;
        if (!this.isDown && !this._bEnd) remark(this.nodeRole, words, 2);
      }),
    );
  }

  /** What has fallen over keeps nobody off, nor does what the mower has eaten up. */
  override get bShielded(): boolean {
    return !this._bTipped && bodyOf(this.getPhysicLineNode()!).enabled;
  }

  /** It wants the curtain, too, gets its teeth into it, and can't get down. */
  override applaud(): void {
    this._bite = this._findBite();
    const { nodeHat: mower } = this;
    // They have seen enough, and go home.
    for (const bee of this.getComponentsInChildren(GameBee)) bee.followTarget = this.nodeBeeMaker;
    mower.getComponent(Animation)!.stop();
    setBodily(mower, false);
    if (!this._bite) {
      this._clearAway();
      return;
    }
    const { x, y } = this._bite;
    const { angle, swing, leap, seconds } = HANGING;
    holdStill(this.getPhysicLineNode()!);
    mower.getComponent(Blades)!.enabled = false;
    const sway = (to: number) => rotateTo(seconds, angle + to).ease(sineInOut);
    cutScene(
      this,
      on(mower, all(jumpTo(leap, x - HANGING.x, y - HANGING.y, 60), rotateTo(leap, angle))),
      call(() => remark(mower, '够着啦！……咦，地呢？', 1.8, TO_THE_RIGHT)),
      on(mower, forever(seq(sway(swing), sway(-swing)))),
    );
  }

  /** Whatever else has kept the bees off is dessert: it drives there and eats it up. */
  private _clearAway(): void {
    const { nodeHat: mower } = this;
    const spots = this._strokePoints().map(({ x }) => x);
    const nearest = spots.sort((one, other) => Math.abs(one - mower.x) - Math.abs(other - mower.x));
    const x = Math.max(DESSERT.from, Math.min(DESSERT.to, nearest[0] ?? mower.x));
    const seconds = Math.abs(x - mower.x) / DESSERT.speed;
    cutScene(this, say(mower, '守完啦？那归我了！', { hold: 1 }));
    cutScene(this, delay(0.3), on(mower, moveTo(seconds, x, mower.y).ease(sineInOut)));
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const line = this._bite ? '谁来抱我下去？' : '嗝~还有吗？';
    this.speakOnCard(say(this.nodeHat, line, { hold: 2.2, ...(this._bite && ON_THE_CARD) }));
  }

  private _strokePoints(): Vec2[] {
    const places = placesOf(this.getPhysicLineNode()!);
    return places.map((place) => this.convertToNodeSpaceAR(place));
  }

  /** The place of the curtain nearest to its teeth. */
  private _findBite(): Vec2 | null {
    const points = this._strokePoints();
    if (!points.some(({ y }) => y > CURTAIN.roof)) return null;
    const places = points.filter(({ x }) => x > CURTAIN.from && x < 0);
    const far = ({ y }: Vec2) => Math.abs(y - CURTAIN.bitten);
    const nearest = places.sort((one, other) => far(one) - far(other))[0];
    return nearest && far(nearest) < 40 ? nearest : null;
  }

  override get winView(): WinView {
    return this._bite ? { at: this.nodeHat, above: 80, width: 700 } : this.wholeView;
  }
}
