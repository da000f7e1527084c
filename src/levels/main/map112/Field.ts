import {
  all,
  Component,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  jumpTo,
  type Node,
  on,
  rotateTo,
  seq,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { cutScene, GROUND_Y, setBodily } from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { FIELD, Melon } from './Melon';

const SEED_Y = GROUND_Y + 10;
const SEEDS_IN_A_MELON = 10;
/** The first seed goes to one of these plots, which are on the first screen. */
const NEAR_PLOTS = 5;

/** The plots, which are the children of its node, and all that is sown on them. */
export class Field extends Component {
  /** Templates; their copies go beside them. */
  nodeSeed: Node = null!;
  nodeGua: Node = null!;
  nodeGuaBad: Node = null!;

  private _bFirstSeed = true;
  /** Plots on which something grows, and seeds on their way there. */
  private readonly _taken = new Set<Node>();

  throwSeed(from: Vec2, toX: number, height: number): void {
    const seed = copyOf(this.nodeSeed, from);
    const x = Tools.clampf(toX, FIELD.left, FIELD.right);
    const angle = Tools.randomArr([-45, -30, 30, 45])!;
    seed.runAction(all(jumpTo(0.5, x, SEED_Y, height), rotateTo(0.5, angle)));
  }

  tryPutSeedToSoil(seed: Node): void {
    if (this._taken.has(seed)) return;
    const plots = this.node.children.slice(0, this._bFirstSeed ? NEAR_PLOTS : undefined);
    const plot = Tools.randomArr(plots.filter((each) => !this._taken.has(each)));
    if (!plot) {
      showLevelTip('暂时没有土地可以播种~');
      return;
    }
    this._bFirstSeed = false;
    this._taken.add(plot).add(seed);
    seed.stopAllActions();
    setBodily(seed, false);
    cutScene(
      this.node.parent!,
      on(seed, jumpTo(0.5, plot.x, plot.y + 10, 100)),
      call(() => this.growSeed(seed, plot)),
    );
  }

  growSeed(seed: Node, plot: Node): void {
    this._taken.delete(seed);
    seed.destroy();
    const melon = copyOf(this.nodeGua, { x: plot.x, y: this.nodeGua.y });
    const free = call(() => this._taken.delete(plot));
    cutScene(this.node.parent!, melon.getComponent(Melon)!.grow(), free);
  }

  boomSeed(melon: Node): void {
    const { x } = melon;
    melon.destroy();
    const mess = copyOf(this.nodeGuaBad, { x, y: this.nodeGuaBad.y });
    mess.runAction(seq(delay(1), fadeOut(0.3), destroySelf()));
    for (let i = 0; i < SEEDS_IN_A_MELON; i++) {
      this.throwSeed({ x, y: SEED_Y }, x + Tools.randomArr([-1, 1])! * Tools.random(100), 50);
    }
  }
}

function copyOf(template: Node, at: Vec2): Node {
  const copy = template.parent!.addChild(clone(template));
  copy.position = at;
  copy.active = true;
  return copy;
}
