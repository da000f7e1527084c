import { call, clone, fadeTo, moveBy, type Node, physics, seq } from '@/engine';
import { ComponentBase, Timer, Tools } from '@/framework';
import { GameBee } from './GameBee';

/** Pixels that a bee flies out of the hive before it begins to hunt, and the seconds for it. */
const WAY_OUT = 100;
const TIME_OUT = 0.5;
/** Pixels from the hole within which all bees of a closed hive are. */
const CELL = 200;
/** Degrees between two directions in which one looks for a lid. */
const LOOK_EVERY = 45;

/** A hive: one bee after another leaves it, once the level lets them. */
export class GameBeeMaker extends ComponentBase {
  /** The bee that is copied; itself it stays hidden. */
  prefabRef: Node | null = null;
  genCount = 1;
  /** Seconds between two bees. */
  genGap = 0.5;
  /** Least and greatest direction in which they leave, in degrees. */
  angleRange = [0, 0];
  /** px/s */
  speed = 200;
  /** The stroke that shuts it in. One that only lies near it is none. */
  lid: Node | null = null;
  _count = 0;
  _bStart = false;

  /** A stroke holds all its bees. */
  get bShutIn(): boolean {
    const bees = this.node.getComponentsInChildren(GameBee);
    return this.lid !== null && bees.every(({ node: { x, y } }) => Math.hypot(x, y) < CELL);
  }

  override onLoad(): void {
    super.onLoad();
    if (this.prefabRef) this.prefabRef.active = false;
  }

  tryStartMaker(): void {
    if (this._bStart) return;
    this._bStart = true;
    this.tryGenBee();
  }

  tryGenBee(): void {
    if (this._count >= this.genCount || !this.prefabRef?.parent) return;
    this._count++;
    const node = clone(this.prefabRef);
    node.opacity = 0;
    node.active = true;
    this.prefabRef.parent.addChild(node);
    const bee = node.getComponent(GameBee);
    if (bee) this._send(bee);
    Timer.callLater(this.genGap, () => this.tryGenBee(), this.node);
  }

  private _send(bee: GameBee): void {
    const angle = Tools.random(this.angleRange[0], this.angleRange[1]);
    bee.setAngle(angle);
    bee.setSpeed(this.speed);
    bee.setIdx(this._count);
    const [x, y] = Tools.calcPointOnArc(0, 0, WAY_OUT, angle);
    const hunt = () => {
      bee.onBarred = null;
      bee.setFollow(true);
    };
    const out = bee.node.runAction(seq(moveBy(TIME_OUT, x, y), call(hunt)));
    bee.node.runAction(fadeTo(TIME_OUT, 255));
    bee.onBarred = (stroke) => {
      // A bee that others have shoved may meet a stroke far from the hole.
      const bNear = Math.hypot(bee.node.x, bee.node.y) <= WAY_OUT;
      if (bNear && this._isAround(stroke)) this.lid ??= stroke;
      bee.node.stopAction(out);
      hunt();
    };
  }

  /** It is met in most directions from the hole. */
  private _isAround(stroke: Node): boolean {
    const hole = this.node.worldPosition;
    let met = 0;
    for (let angle = 0; angle < 360; angle += LOOK_EVERY) {
      const [x, y] = Tools.calcPointOnArc(hole.x, hole.y, CELL, angle);
      if (physics.rayCast(hole, { x, y }).some(({ node }) => node === stroke)) met++;
    }
    return met > 360 / LOOK_EVERY / 2;
  }
}
