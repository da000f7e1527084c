import {
  backOut,
  call,
  delay,
  destroySelf,
  fadeOut,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  quadIn,
  RigidBody,
  repeat,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  dragAndDrop,
  GROUND_Y,
  lockHero,
  pose,
  remark,
  say,
  sound,
  vanish,
  wear,
} from '@/level/kit';
import { Camping } from '@/sets/ice';
import { addCopy } from '@/stages/mirror/kit';
import { standsOnIce } from '@/stages/mirror/kit/PierPond';

/** px/s */
const CAREFUL_SPEED = 100;
const CRACK = { width: 100, height: 62, sound: 125 };
const AS_A_HAT = { y: 16, scale: 0.5, seconds: 0.2, height: 0 };
/** So many drops, one every so many seconds, up to so many pixels from the middle. */
const RAIN = { drops: 100, every: 0.01, spread: 300 };

const isOver = ({ x }: Node, ice: Node): boolean => Math.abs(x - ice.x) < ice.width / 2;

/** 地滑. This ice bears neither a cold hero nor a hot one. It bears a careful one, and the word hangs in the title. */
export class map545 extends mapBase {
  nodeCamp = bind(Camping);
  nodeCloud = bind();
  nodeIce = bind();
  nodeLayer = bind();
  nodeLieFeng = bind();
  nodeRain = bind();
  nodeRoadblock = bind();
  nodeSeed = bind();
  nodeXiaoXin = bind();

  _bXiaoXin = false;
  /** The ice is giving way. */
  private _first = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeXiaoXin: sign } = this;
    const drag = dragAndDrop(sign, {
      threshold: 10,
      targets: [{ at: hero, onDrop: () => this._takeCare() }],
      onTap: () => {
        drag.destroy();
        this._takeCare();
      },
      onMiss: () => remark(hero, '该小心的是我吧？'),
    });
  }

  private _takeCare(): void {
    const sign = this.nodeXiaoXin;
    cutScene(
      this,
      on(sign, fadeOut(0.5)),
      vanish(sign),
      call(() => {
        this._bXiaoXin = true;
        this._role.moveSpeed1 = CAREFUL_SPEED;
        this._role.setPose({ walk: 'toutou_walk' });
        remark(this.nodeRole, '小心地……滑过去');
      }),
      on(sign, put({ opacity: 255, scale: 0 })),
      appear(sign),
      wear(this.nodeRole, sign, 'maozi', AS_A_HAT),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role && standsOnIce(this.nodeRole)) this.onMsgIceGroud();
  }

  onMsgIceGroud(): void {
    if (this._bXiaoXin || this._first) return;
    this._first = true;
    cutScene(this, lockHero(), pose(this.nodeRole, 'jingxia'));
    for (const thing of [this.nodeRoadblock, this.nodeSeed]) {
      if (isOver(thing, this.nodeIce)) thing.moveInto(this.nodeIce);
    }
    if (this.nodeCamp.bRoleRed) this._boilAway();
    else this._crack();
  }

  private _crack(): void {
    const { nodeLieFeng: crack, nodeIce: ice, nodeRole: hero } = this;
    crack.setPosition(hero.x, GROUND_Y);
    crack.setContentSize(0, 0);
    crack.moveInto(ice);
    crack.active = true;
    cutScene(
      this,
      sound(CRACK.sound),
      meanwhile(say(hero, '太不小心了！')),
      on(crack, tweenTo(0.3, { width: CRACK.width, height: CRACK.height })),
      delay(0.3),
      call(() => void (ice.getComponent(RigidBody)!.type = 'dynamic')),
    );
  }

  /** The whole pond goes up in steam, and comes down again as rain. */
  private _boilAway(): void {
    const { nodeIce: ice } = this;
    const drop = seq(
      call(() => this._drop()),
      delay(RAIN.every),
    );
    cutScene(
      this,
      meanwhile(on(this.nodeCloud, scaleTo(0.25, 3.4, 1.4).ease(backOut))),
      meanwhile(repeat(RAIN.drops, drop)),
      meanwhile(say(this.nodeRole, '烫过头了！', { hold: 0.8 })),
      delay(0.2),
      on(ice, fadeOut(1)),
      vanish(ice),
    );
  }

  private _drop(): void {
    const place = { x: Tools.random(-RAIN.spread, RAIN.spread), y: this.nodeCloud.y - 40 };
    const drop = addCopy(this.nodeRain, place, this.nodeLayer);
    drop.runAction(seq(moveBy(0.6, 0, -240).ease(quadIn), destroySelf()));
  }
}
