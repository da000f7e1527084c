import { call, delay, type Node, physics, until } from '@/engine';
import { cutScene, remark } from '@/level/kit';
import { BeeLevel, spans, type Word } from '@/stages/line/kit';

/** Nothing lies over the place for a lid. */
const IN_THE_SAND = { at: { x: 136, y: -10 }, toThe: 'right' } as const;

/** A stroke from left of the one x to right of the other closes the well. */
const WELL = { left: -330, right: -210 };
/** Whoever is below this y has come down to the sand. */
const SAND = 0;
/** Pixels above him within which a roof is met. */
const SKY = 400;
/** Seconds until it has come to lie there, and pixels by which it stirs; degrees from which they have lifted it. */
const SETTLED = 1.2;
const STIRS = 4;
const LIFTED = 4;

/** The hero rides a cloud, where no stroke can follow. It is the bees that must be shut in. */
export class map3056 extends BeeLevel {
  override advice = '罩不住我，就罩别的嘛';
  override taunt = ['CC_nodeBeeMaker', '轻飘飘的，哪拦得住？', IN_THE_SAND] as const;
  override onlyOne = '一人一笔，蜜蜂监督的！';
  override cheer: Word = ['CC_nodeBeeMaker', '谁把井盖盖上了？', IN_THE_SAND];

  /** The bees under their lid are the point. */
  override get winView() {
    return { ...this.wholeView, above: -70 };
  }

  override init(): void {
    this.greet(1.2, this.utter('飞这么高，罩子都够不着我！'));
  }

  /** What has kept them off may also be a house, whose walls can push him off his cloud. */
  override applaud(): void {
    if (this.nodeRole.y < SAND)
      this.cheer = ['CC_nodeBeeMaker', '怎么从云上掉下来了？', IN_THE_SAND];
    else if (this._bRoofed) this.cheer = ['CC_nodeBeeMaker', '云上也能盖房？！', IN_THE_SAND];
    super.applaud();
  }

  /** A high lid on the well is no house: the stroke must be right above him. */
  private get _bRoofed(): boolean {
    const { x, y } = this.nodeRole.worldPosition;
    const above = physics.rayCast({ x, y }, { x, y: y + SKY });
    return above.some(({ node }) => node === this.getPhysicLineNode());
  }

  /** A thin lid is a matter of lifting together. */
  override onFirstStroke(lid: Node): void {
    if (!spans(lid, WELL.left, WELL.right)) return;
    let settled = 0;
    const cry = (line: string) =>
      call(() => void (this.isDown || remark(this.nodeBeeMaker, line, 1.4, IN_THE_SAND)));
    cutScene(
      this,
      delay(SETTLED),
      call(() => (settled = lid.y)),
      until(() => lid.y > settled + STIRS),
      cry('咦？头顶有盖！'),
      delay(SETTLED),
      until(() => Math.abs(lid.angle) > LIFTED),
      cry('一、二、嘿哟！'),
    );
  }
}
