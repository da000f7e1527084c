import { Animation, CircleCollider, type Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { BeeLevel } from '@/stages/line/kit';
import { GameBeeMaker } from '@/stages/line/kit/GameBeeMaker';
import { pointsOf } from '@/stages/line/kit/grip';

/** Of the bees, which squeeze through whatever is seen to be open: pixels, and the weight that they keep. */
const SLIM = { radius: 10, density: 0.023 };
/** Pixels from the top at which an island is seen to sink. */
const SINKS = 15;
/** Whatever is drawn below this y, left and right of him, are walls. */
const WALLS = 10;

/**
 * The islands beside the pole carry a dome until they doze off and sink: then it hangs on his head, and the bees get in
 * under it. One with long legs goes down and up again with them.
 */
export class map3055 extends BeeLevel {
  nodeGroud = bind();
  nodeGroud1 = bind();
  nodeGroud2 = bind();

  override advice = ['两个邻居一打瞌睡就往下沉！', '它俩沉下去，墙也得够得着才行'];
  override taunt = ['CC_nodeBeeMaker', '岛一沉，门缝真大！'] as const;
  override cheer = '我家自带电梯！';
  override siege = [
    ['CC_nodeBeeMaker', '等两个岛睡着……'],
    ['CC_nodeBeeMaker1', '嘘——别吵醒它俩！'],
  ] as const;

  private _bWalled = false;

  override init(): void {
    for (const { prefabRef: bee } of this.getComponentsInChildren(GameBeeMaker)) {
      Object.assign(bee!.getComponent(CircleCollider)!, SLIM);
    }
    this.greet(
      1.2,
      this.utter(['CC_nodeBeeMaker', '左脸归我们！'], { hold: 1.5 }),
      this.utter(['CC_nodeBeeMaker1', '那右脸归我们！']),
    );
  }

  /** The islands hold still while somebody draws: they would else run into the ink. And they leave the winner his house. */
  override update(dt: number): void {
    super.update(dt);
    for (const island of [this.nodeGroud1, this.nodeGroud2]) {
      island.getComponent(Animation)!.state!.speed = this.bDrawing || this._bEnd ? 0 : 1;
    }
  }

  override onStroke(stroke: Node): void {
    super.onStroke(stroke);
    const xs = pointsOf(stroke).flatMap(({ x, y }) => (y < WALLS ? x : []));
    this._bWalled = Math.min(...xs) < 0 && Math.max(...xs) > 0;
  }

  /** Who is stung under a dome that hangs hears at once where they have come in, whatever they were saying. */
  override onMsgGameMap1(): void {
    const bSunk = this.nodeGroud1.y < this.nodeGroud.y - SINKS;
    if (this._bWalled && bSunk && !this.isDown && !this._bEnd)
      cutScene(this, say(this.nodeBeeMaker, '嗡！底下有缝！', { hold: 2 }));
    super.onMsgGameMap1();
  }
}
