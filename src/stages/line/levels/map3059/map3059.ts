import { delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, playOnce } from '@/level/kit';
import { BeeLevel, spans, type Word } from '@/stages/line/kit';

/** A stroke from left of the one x to right of the other leads him to the door. */
const PATH = { hero: -90, door: 220 };

/** The title lies: the door opens, and the bees are what is behind it. A lean-to against the wardrobe keeps them off. */
export class map3059 extends BeeLevel {
  nodeHat = bind();

  override advice = '这扇门怎么嗡嗡响？';
  override taunt = ['CC_nodeBeeMaker', '进门啦！过关啦！'] as const;
  override onlyOne = '就这一笔！别开第二扇门！';
  override cheer = '标题也会骗人！';
  override siege: readonly Word[] = [
    ['CC_nodeBeeMaker', '进了门才算过关呀！'],
    '那你们过关了，回去吧！',
  ];

  /** Whoever comes out of the door takes it for a red carpet. */
  override onFirstStroke(stroke: Node): void {
    if (!spans(stroke, PATH.hero, PATH.door)) return;
    this.siege = [];
    cutScene(
      this,
      delay(0.6),
      this.utter(['CC_nodeBeeMaker', '还给我们铺红毯？'], { hold: 1.2 }),
      this.utter(['CC_nodeBeeMaker', '太客气啦，嗡~'], { hold: 1.2 }),
    );
  }

  override releaseBees(): void {
    cutScene(this, playOnce(this.nodeHat, 'open'));
    super.releaseBees();
  }
}
