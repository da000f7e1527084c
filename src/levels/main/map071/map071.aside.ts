import { delay, forever, meanwhile, on, put, seq, until } from '@/engine';
import { Aside, say, whenever } from '@/level/kit';
import type { map071 } from './map071';

/** Pixels from its middle within which the mat covers the crater. */
const COVERS = 110;

/** The jumper before is still in his crater. The next one has time. */
export class LastJumper extends Aside {
  override during(level: map071) {
    const { nodeDianZi: mat, nodeRole: hero } = level;
    const [camera, crater] = [level.getCameraNode(), level.find('CC_nodeCrater')!];
    const isCovered = () => Math.abs(mat.x - crater.x) < COVERS;
    const squash = seq(
      until(isCovered),
      on(crater, put({ scaleY: 0.35 })),
      say(crater, '下面还有人呢！'),
      until(() => !isCovered()),
      on(crater, put({ scaleY: 1 })),
    );
    return [
      meanwhile(forever(squash)),
      delay(0.6),
      say(level.find('CC_nodeJudgeSpine3')!, '又是摔在那儿……', { hold: 1.8 }),
      whenever(
        () => camera.x === 0 && !level.controls.isHeld,
        say(hero, '不急，你那边\n弄好我再跳~'),
      ),
    ];
  }
}
