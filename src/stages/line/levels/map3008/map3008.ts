import type { Node } from '@/engine';
import { bind } from '@/framework';
import { cutScene, play, puff, vanish } from '@/level/kit';
import { holdStill, LineLevel, letGo, showShadow } from '@/stages/line/kit';

/** The hero slides to the door, but a slope for him is one for the monsters too. They need a shelf of their own. */
export class map3008 extends LineLevel {
  nodeMonster1 = bind();
  nodeMonster2 = bind();
  nodeClouds = bind();

  override taunt = ['CC_nodeMonster1', '好玩！再来一次！'] as const;

  private get _fallers(): Node[] {
    return [this.nodeRole, this.nodeMonster1, this.nodeMonster2];
  }

  override init(): void {
    holdStill(...this._fallers);
  }

  override onFirstStroke(): void {
    for (const cloud of this.nodeClouds.children) puff(cloud, cloud.worldPosition, null);
    letGo(...this._fallers);
    for (const faller of this._fallers) showShadow(faller, false);
    cutScene(
      this,
      vanish(this.nodeClouds),
      play(this.nodeRole, 'huabing03'),
      play(this.nodeMonster1, 'jingxia', 'shengqi_idle'),
      play(this.nodeMonster2, 'jingxia', 'shengqi_idle'),
    );
  }
}
