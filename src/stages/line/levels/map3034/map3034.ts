import { call, delay, forever, later, type Node, seq, tweenBy, until } from '@/engine';
import { bind, Tools } from '@/framework';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, pose, relax, say, sound, vanish } from '@/level/kit';
import { bodyOf, floatAway, holdStill, LineLevel, letGo, tune, type Word } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { Cabin, isCar, restsOn, runsThrough } from './Cabin';
import { Unladen } from './Unladen';

/** Seconds in which the hero drops into the car. */
const BOARDING = 1;
/** Pixels from the middle of the car to the near edge of each wheel: a body that reaches farther lies on both. */
const AXLE = 64;
/** Newtons on each wheel. */
const DRIVE = 1000;
/** Pixels by which both wheels are ahead of him when he knows that he isn't coming along. */
const LEFT_BEHIND = 60;
/** The x at which the rear wheel is in the middle of the spikes. */
const SPIKES = -90;
/** Pixels from a hub within which a spike lies flat, and from which it stands; and how much of it is seen when flat. */
const FLAT = { within: 24, beyond: 48, height: 0.1 };

/** px/s at which the car goes on without him, and seconds until it is heard to stop. */
const NO_BRAKES = { speed: 800, crash: 0.7, sound: 134 };

/** In the doorway, clear of the ribbon. */
const ON_THE_CARD = { hold: 2.4, at: { x: -40, y: 20 }, toThe: 'left' } as const;

/** What a lost attempt leaves to the next one, and what the wheel says of it then. */
const FAULTS = {
  plank: '板子只往我头上一搁，能不滑吗？',
  short: '没搭到我俩身上，我可带不走~',
  low: '底盘那么低，钉子可不让路~',
};
type Fault = keyof typeof FAULTS;
/** To who has been stung through the floor. */
const SOFT: Word = ['CC_nodeWheel2', '我是实心的，\n你可不是！', { below: true }];
/** For a line from hub to hub. */
const NO_HOLES: Word = ['CC_nodeWheel1', '想串我俩？我可没打孔！', { below: true }];
const SLID_OFF = '轮子溜了，板子没跟上！重来吧';

/** What he says of a car that is at most so many pixels long, and of his ride in it. */
const CARS = [
  { length: 90, remark: '就这么点？我坐哪儿？', cheer: '' },
  { length: 190, remark: '这……也算车？', cheer: '这都能开到？轮子真争气！' },
  { length: 330, remark: '新车上路！', cheer: '没刹车！还好有门' },
  { length: Number.POSITIVE_INFINITY, remark: '哇，这么长！是公交吧？', cheer: '终点站到了！' },
];

/**
 * The wheels are there; the car is drawn. They flatten the spikes, which stand up again behind them: only who sits above
 * the wheels is safe. A mere plank up there slides off, unless it hooks over them.
 */
export class map3034 extends LineLevel {
  nodePhysicLine = bind();
  nodeLineAreaTips = bind();
  nodeSketch = bind();
  nodeBalloons = bind();
  nodeSpikes = bind();
  nodeCar = bind();
  nodeWheel1 = bind();
  nodeWheel2 = bind();
  nodeWheelSprite1 = bind();
  nodeWheelSprite2 = bind();

  override complaint = '车没带上我！重来吧';
  override advice = ['钉子跟轮子一般高呢……', '座位架到轮子上面，两边再扣住！'];
  override taunt: Word = ['CC_nodeWheel1', '坐都没坐稳，我可不等人~'];
  override cheer = '';

  private _bCarMove = false;
  private _cabin: Cabin | null = null;
  private _body: Node | null = null;

  private get _fault(): Fault | undefined {
    return this.kept as Fault | undefined;
  }
  private set _fault(fault: Fault | undefined) {
    this.kept = fault;
  }

  override init(): void {
    this.usePad(this.nodePhysicLine);
    if (this._fault) this.taunt = ['CC_nodeWheel1', FAULTS[this._fault], { below: true }];
    holdStill(this.nodeRole);
    cutScene(this, pose(this.nodeRole, 'zhuaqiqiu'));
  }

  override onFirstStroke(body: Node): void {
    this._body = body;
    letGo(this.nodeRole);
    tune(body, { density: 0.3 });
    body.worldPosition = this.nodeCar.worldPosition;
    bodyOf(body).jumpToNode();
    floatAway(this.nodeBalloons);
    this._judge(body);
    this._fitOut(body);
    cutScene(
      this,
      vanish(this.nodeLineAreaTips, this.nodeSketch),
      relax(this.nodeRole),
      delay(BOARDING),
      call(() => this._driveOff()),
    );
  }

  private _judge(body: Node): void {
    const xs = body.getComponent(PhysicLine)!.points.map(({ x }) => x);
    const length = Math.max(...xs) - Math.min(...xs);
    const car = CARS.find((it) => length <= it.length)!;
    this.cheer = car.cheer;
    if (length > 2 * AXLE) this.complaint = SLID_OFF;
    const bPlank = length > 2 * AXLE && !isCar(body.getComponent(PhysicLine)!.points, AXLE);
    this._fault = bPlank ? 'plank' : undefined;
    const bSkewer = bPlank && runsThrough(body, [this.nodeWheel1, this.nodeWheel2]);
    cutScene(this, this.utter(bSkewer ? NO_HOLES : car.remark, { hold: 1.5 }));
  }

  /** What looks like a car is one. */
  private _fitOut(body: Node): void {
    const line = body.getComponent(PhysicLine)!.points;
    if (!isCar(line, AXLE)) return;
    const wheels = [this.nodeWheel1, this.nodeWheel2];
    this._cabin = body.addComponent(Cabin, { line, hero: this.nodeRole, wheels });
  }

  private _driveOff(): void {
    this._bCarMove = true;
    if (this._cabin) this._cabin.bolt();
    else if (!restsOn(this._body!, [this.nodeWheel1, this.nodeWheel2])) this._fallApart();
    for (const wheel of [this.nodeWheelSprite1, this.nodeWheelSprite2]) {
      wheel.runAction(forever(tweenBy(1, { angle: -360 })));
    }
    this._boast();
  }

  /** Only with a passenger who is as safe as they are. */
  private _boast(): void {
    const boast = this.utter(['CC_nodeWheel1', '实心胎，不怕扎！', { below: true, hold: 1.5 }]);
    cutScene(
      this,
      until(() => this.nodeWheel1.x > SPIKES),
      later(() => (this.isDown || this.bMissTold ? seq() : boast)),
    );
  }

  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    if (!this._cabin || loss.selfCollider?.node.name !== 'dead') return;
    this._fault = 'low';
    cutScene(this, this.utter(SOFT));
  }

  /** What only lies between the wheels stays there, and so does he. */
  private _fallApart(): void {
    this._fault ??= 'short';
    for (const wheel of [this.nodeWheel1, this.nodeWheel2]) {
      wheel.addComponent(Unladen, { load: [this._body!, this.nodeRole] });
    }
  }

  override applaud(): void {
    super.applaud();
    this._cabin?.open();
    const parts = [this.nodeWheel1, this.nodeWheel2, this._body!];
    for (const part of parts) bodyOf(part).linearVelocity = { x: NO_BRAKES.speed, y: 0 };
    cutScene(this, delay(NO_BRAKES.crash), sound(NO_BRAKES.sound));
  }

  /** It has been heard to stop. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(say(this.nodeRole, '下回，先画刹车！', ON_THE_CARD));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bCarMove) return;
    this.updateWheel(dt);
    this._bendSpikes();
    if (this.nodeWheel1.x > this.nodeRole.x + LEFT_BEHIND) this.tellMiss();
  }

  private _bendSpikes(): void {
    const hubs = [this.nodeWheel1, this.nodeWheel2].map(({ x }) => x - this.nodeSpikes.x);
    for (const spike of this.nodeSpikes.children) {
      const near = Math.min(...hubs.map((x) => Math.abs(x - spike.x)));
      const stands = (near - FLAT.within) / (FLAT.beyond - FLAT.within);
      spike.scaleY = Tools.clampf(stands, FLAT.height, 1);
    }
  }

  /** A force lasts for one step of physics, however many of them the frame has. */
  updateWheel(dt: number): void {
    const force = { x: DRIVE * dt * 60, y: 0 };
    for (const wheel of [this.nodeWheel1, this.nodeWheel2]) bodyOf(wheel).applyForce(force);
  }
}
