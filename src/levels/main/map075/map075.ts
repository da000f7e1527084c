import {
  type Collider,
  call,
  delay,
  easeIn,
  instantiate,
  jumpTo,
  moveTo,
  on,
  RigidBody,
  seq,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  cutScene,
  GROUND_Y,
  hush,
  LetHeroPass,
  onRub,
  play,
  remark,
  sound,
  trail,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Ball } from './Ball';

/** Swings to either side, within one touch, that nobody on the cloud can stand. */
const SWINGS = 4;
const CLOUD_LAG = 0.9;
/** Pixels ahead of the hero at which a ball is aimed: as far as he walks while it flies. */
const LEAD = 200;
/** The pause between two balls shrinks with the way to the door: from its full length at `way` px to `shortest` s. */
const PAUSE = { way: 2546, shortest: 0.2 };
export const SOUND = { drop: 120, thrownOut: 129 };
/** Where his words leave all faces in sight. */
const UNDER_CLOUD = { at: { x: 75, y: 0 }, toThe: 'right', below: true } as const;

/** 天降正义. The nearer the door, the thicker the balls fall. Shake the cloud until the rascal on it falls off. */
export class map075 extends mapBase {
  nodeCloud = bind();
  nodeCloudSpine = bind();
  spriteCloud = bind();
  nodeRoleTempSpine1 = bind();
  nodeStartPos = bind();
  nodeDoorEnd = bind();
  nodeItems = bind();

  _bCloudFollow = false;
  /** Pixels that the cloud keeps ahead of the camera. */
  deltaX = 0;
  genCount = 0;
  _bEnd = false;
  /** The rider is off. */
  _b_poped = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { spriteCloud: cloud, nodeRoleTempSpine1: rider } = this;
    registerTouchHandler(cloud, this.touchCloud, this);
    onRub(cloud, () => this.playMonsterAction(), {
      strokes: SWINGS,
      onStroke: () => animate(rider, 'vertigo'),
    });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onGameMsgMap3,
      [GameMsgStrs[GameMsgIds.end]]: () => (this._bEnd = true),
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded() && !this._b_poped && !this.bCelebrated) this.refreshCloud(dt);
  }

  /** It goes with the finger, and slips back to its place when it is let go. */
  touchCloud(event: EventTouchEx): void {
    const cloud = this.spriteCloud;
    const { x, y } = event.getDeltaIn(cloud.parent!);
    cloud.stopAllActions();
    if (event.name === 'moved') cloud.setPosition(cloud.x + x, cloud.y + y);
    if (event.name === 'moved' || event.name === 'began') return;
    cloud.runAction(moveTo(0.3, 0, 0));
    animate(this.nodeRoleTempSpine1, 'idle');
    remark(cloud, '别动我的云，\n我头晕！', 1.4, UNDER_CLOUD);
  }

  refreshCloud(dt: number): void {
    const { nodeCloud: cloud, nodeRole: hero } = this;
    if (!this._bCloudFollow) {
      if (hero.x < this.nodeStartPos.x) return;
      this._bCloudFollow = true;
      this.deltaX = cloud.x - hero.x;
      this.dropBall();
    }
    trail(cloud, this.getCameraNode().x + this.deltaX, CLOUD_LAG, dt);
  }

  dropBall(): void {
    if (this._bEnd || this._b_poped) return;
    const { nodeCloud: cloud, nodeRole: hero } = this;
    const ball = instantiate(Ball());
    const { x, y } = this.spriteCloud;
    ball.setPosition(cloud.x + x, cloud.y + y + 50);
    this.nodeItems.addChild(ball, -this.genCount++);
    const aim = hero.x + Tools.clampf(cloud.x - hero.x, 0, LEAD);
    ball.runAction(jumpTo(1, aim, GROUND_Y, Tools.random(100, 150)).ease(easeIn(1.5)));
    animate(this.nodeCloudSpine, 'lashi', 'idle');
    mgrSound.play(SOUND.drop);

    const share = (this.nodeDoorEnd.x - hero.x) / PAUSE.way;
    const pause = Math.max(PAUSE.shortest, (share * Tools.random(22, 25)) / 10);
    const next = call(() => this.dropBall());
    this.runAction(seq(delay(pause), next));
  }

  /** A ball has touched something, and is on its own from here. */
  onGameMsgMap3(touch?: { selfCollider?: Collider }): void {
    const ball = touch!.selfCollider!.node;
    ball.stopAllActions();
    ball.getComponent(RigidBody)!.type = 'dynamic';
  }

  playMonsterAction(): void {
    const { spriteCloud: cloud, nodeRoleTempSpine1: rider } = this;
    this._b_poped = true;
    Tools.unregisterTouchHandler(cloud);
    cloud.runAction(moveTo(0.3, 0, 0));
    // From now on they hurt nobody any more, and are in nobody's way.
    for (const ball of this.nodeItems.children) {
      ball.removeComponent(GameBodyMsg);
      ball.addComponent(LetHeroPass);
    }
    rider.moveInto(this.nodeItems);
    const fall = jumpTo(0.5, rider.x - Tools.random(100, 150), GROUND_Y, 100).ease(easeIn(1.5));
    cutScene(this, hush(cloud), play(rider, 'daodi2'), on(rider, fall), sound(SOUND.thrownOut));
  }
}
