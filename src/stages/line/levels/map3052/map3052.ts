import { bind } from '@/framework';
import { cutScene, pose } from '@/level/kit';
import { BeeLevel, floatAway, holdStill, letGo } from '@/stages/line/kit';

const LOW = { at: { x: 44, y: 16 }, toThe: 'right' } as const;

/** The hero lets go of his balloon when the stroke ends: he needs a floor as well as a roof. */
export class map3052 extends BeeLevel {
  nodeBalloons = bind();

  override taunt = ['CC_nodeBeeMaker', '海景房，不关窗！'] as const;
  override cheer = ['shark', '没人？那我改天再来', LOW] as const;

  override init(): void {
    holdStill(this.nodeRole);
    cutScene(this, pose(this.nodeRole, 'zhuaqiqiu'));
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this._role.dropPose();
    floatAway(this.nodeBalloons);
  }
}
