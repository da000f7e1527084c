import { call, clone, fadeTo, moveBy, type Node, seq } from '@/engine';
import { ComponentBase, Timer, Tools } from '@/framework';
import { GameBee } from './GameBee';

/** Pixels that a bee flies out of the hive before it begins to hunt, and the seconds for it. */
const WAY_OUT = 100;
const TIME_OUT = 0.5;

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
  _count = 0;
  bStart = false;

  override onLoad(): void {
    super.onLoad();
    if (this.prefabRef) this.prefabRef.active = false;
  }

  tryStartMaker(): void {
    if (this.bStart) return;
    this.bStart = true;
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
    bee.onBarred = () => {
      bee.node.stopAction(out);
      hunt();
    };
  }
}
