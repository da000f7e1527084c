import { type Joint, RigidBody, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GROUND_Y, onTap, remark, wobble } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addBalloon } from '@/stages/mirror/kit';
import { SwellingBalloon, UPSTAIRS } from './SwellingBalloon';

/** Balloons that the door never does without. */
const FEWEST = 3;
/** Where they float on the screen above: the door then hangs level with the hero. */
const DOOR_UPSTAIRS = UPSTAIRS + 170;

/** 门飞起来啦！ These balloons don't burst, and the door won't come down. So the hero borrows some and goes up. */
export class map508 extends mapBase {
  nodeBallon = bind();
  nodeBallonParent = bind();
  nodeDoorEnd = bind(RigidBody);

  _bCameraMoved = false;
  private _doorX = 0;

  balloonsOn(body: RigidBody): SwellingBalloon[] {
    return this.getComponentsInChildren(SwellingBalloon).filter(
      ({ node, cargo }) => node.activeInScene && cargo === body,
    );
  }

  get doorJointCount(): number {
    return this.balloonsOn(this.nodeDoorEnd).length;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._doorX = this.nodeDoorEnd.node.x;
    onTap(this.nodeDoorEnd.node, () => this.genBallon());
    this.registerListeners({ GAME_JOINTREF_DISABLE: this.onMsgGameJointRefDisable });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    this.refreshCamera();
    this._keepDoorInPlace();
    this._hang();
  }

  /** Every new balloon gives it a shove. */
  private _keepDoorInPlace(): void {
    const { nodeDoorEnd: door } = this;
    door.linearVelocity = { x: this._doorX - door.node.x, y: door.linearVelocity.y };
  }

  /** On balloons he goes where the pads say, not where the ropes swing him. */
  private _hang(): void {
    const { _role: hero } = this;
    const bHangs = Math.abs(hero.node.y - GROUND_Y) > 10 && this.balloonsOn(hero._body).length > 0;
    hero.setHorizontalZero();
    if (hero.bHelpless || bHangs === hero.bHeld) return;
    if (bHangs) hero.holdPose('zhuaqiqiu');
    else hero.dropPose();
  }

  refreshCamera(): void {
    if (this._bCameraMoved || this.nodeRole.y < mgrDirector.height / 2) return;
    this._bCameraMoved = true;
    this._role.bottomLimit = mgrDirector.height;
    this.getCameraNode().runAction(tweenTo(0.5, { y: UPSTAIRS }));
    for (const { buoyant } of this.balloonsOn(this.nodeDoorEnd)) buoyant.height = DOOR_UPSTAIRS;
  }

  genBallon(): void {
    const { node: door } = this.nodeDoorEnd;
    const balloon = addBalloon(this.nodeBallon, this.nodeBallonParent, door);
    if (this._bCameraMoved) balloon.getComponent(SwellingBalloon)!.buoyant.height = DOOR_UPSTAIRS;
    wobble(door);
  }

  onMsgGameJointRefDisable(joint: Joint | null): void {
    joint?.node.getComponent(SwellingBalloon)?.comeOff();
    if (this.doorJointCount >= FEWEST) return;
    this.genBallon();
    remark(this.nodeDoorEnd.node, '拿去拿去，\n我有的是~', 2, { below: true });
  }
}
