import { all, type Collider, call, delay, easeIn, on, rotateBy, tweenBy, until } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { changeLook, cutScene, puff, remark, setBodily, vanish } from '@/level/kit';

/** How deep the camera goes, and where the floor lies then. */
const DEPTH = 1290;
export const CAVE = { camera: -DEPTH, floor: -120 - DEPTH };

/** px/s; slowly enough to read on the way. */
const FALL = 430;
/** px/s from which his feet do harm to old boards, and the landings that they bear. */
const JOLT = 200;
const BEARS = 2;
const CRACK_SOUND = { id: 270, last: 242 };
/** x from which he sees that the way on is barred. */
const BARRED = 300;

/** 天无绝人之路 All ways are barred but one: down. Old boards lie over it, and he is heavier than he thinks. */
export class map017 extends mapBase {
  nodePlanks = bind();

  /** The hero has broken into the pit. */
  _bFall = false;
  private _cracks = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeRole.on(HeroEvent.toGround, this._onStep, this);
    cutScene(
      this,
      until(() => this._bFall || this.nodeRole.x > BARRED),
      delay(1.2),
      call(() => this._bFall || remark(this.nodeRole, '真没路了……\n刚才是哪儿在响？', 2)),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: () => void (this._bFall = true) });
  }

  private _onStep(ground: Collider): void {
    if (ground.node !== this.nodePlanks) return;
    if (this._role.velocity.y > -JOLT) remark(this.nodeRole, '吱呀……\n这木板真旧');
    else if (this._cracks++ < BEARS) this._crack();
    else this._giveWay();
  }

  private _crack(): void {
    const { nodePlanks: planks, nodeRole: hero } = this;
    changeLook(planks);
    puff(planks, hero.worldPosition, CRACK_SOUND.id, 0.6);
    remark(hero, this._cracks < BEARS ? '咔嚓？\n我该减肥了' : '底下好像有风……');
  }

  private _giveWay(): void {
    const { nodePlanks: planks, nodeRole: hero } = this;
    puff(planks, hero.worldPosition, CRACK_SOUND.last);
    setBodily(planks, false);
    const drop = all(tweenBy(0.9, { y: -700 }).ease(easeIn(2)), rotateBy(0.9, 70));
    cutScene(this, on(planks, drop), vanish(planks));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bFall) return;
    const { _role, nodeRole } = this;
    const camera = this.getCameraNode();
    camera.y = Tools.clampf(nodeRole.y + 60, -DEPTH, camera.y);
    const { x, y } = _role.velocity;
    if (y < -FALL) _role.velocity = { x, y: -FALL };
  }
}
