import { call, delay, forever, type Node, tweenBy, until } from '@/engine';
import { bind } from '@/framework';
import { cutScene, pose, relax, remark, vanish } from '@/level/kit';
import { bodyOf, floatAway, holdStill, LineLevel, letGo, tune } from '@/stages/line/kit';

/** Seconds in which the hero drops into the car. */
const BOARDING = 1;
/** Newtons on each wheel. */
const DRIVE = 1000;
/** Pixels by which both wheels are ahead of him when he knows that he isn't coming along. */
const LEFT_BEHIND = 60;

/**
 * The wheels are there; the car is drawn. They roll over the spikes: only who sits above them is safe, and only who has
 * something in front of him gets past the bee.
 */
export class map3034 extends LineLevel {
  nodePhysicLine = bind();
  nodeLineAreaTips = bind();
  nodeSketch = bind();
  nodeBalloons = bind();
  nodeCar = bind();
  nodeWheel1 = bind();
  nodeWheel2 = bind();
  nodeWheelSprite1 = bind();
  nodeWheelSprite2 = bind();

  override complaint = '车没带上我！重来吧';
  override taunt = ['CC_nodeWheel1', '上车！这回坐稳了~', { below: true }] as const;
  override cheer = '没刹车！还好有门';

  private _bCarMove = false;

  override init(): void {
    this.usePad(this.nodePhysicLine);
    holdStill(this.nodeRole);
    cutScene(this, pose(this.nodeRole, 'zhuaqiqiu'));
  }

  override onFirstStroke(body: Node): void {
    letGo(this.nodeRole);
    tune(body, { density: 0.3 });
    body.worldPosition = this.nodeCar.worldPosition;
    bodyOf(body).jumpToNode();
    floatAway(this.nodeBalloons);
    cutScene(
      this,
      vanish(this.nodeLineAreaTips, this.nodeSketch),
      relax(this.nodeRole),
      delay(BOARDING),
      call(() => this._driveOff()),
      until(() => this.nodeWheel1.x > this.nodeRole.x + LEFT_BEHIND),
      call(() => remark(this.nodeRole, '等等我！', 2.5)),
    );
  }

  private _driveOff(): void {
    this._bCarMove = true;
    for (const wheel of [this.nodeWheelSprite1, this.nodeWheelSprite2]) {
      wheel.runAction(forever(tweenBy(1, { angle: -360 })));
    }
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bCarMove) this.updateWheel(dt);
  }

  /** A force lasts for one step of physics, however many of them the frame has. */
  updateWheel(dt: number): void {
    const force = { x: DRIVE * dt * 60, y: 0 };
    for (const wheel of [this.nodeWheel1, this.nodeWheel2]) bodyOf(wheel).applyForce(force);
  }
}
