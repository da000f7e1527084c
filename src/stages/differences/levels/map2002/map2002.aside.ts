import { call } from '@/engine';
import { Aside, isSpeaking, whenever } from '@/level/kit';
import type { DifferencesLevel } from '@/stages/differences/kit';

/** Pixels between the middles of moon and cloud. */
const COVERED = 20;

/** What the title promises: now and then a cloud comes before the moon. */
export class LightsOut extends Aside {
  override during(level: DifferencesLevel) {
    const moons = level.pair('nodeMoon#');
    const boy = level.pair('nodeBoy#').left;
    const cloud = level.pair('nodeYun#').left;
    return [
      whenever(
        () => Math.abs(cloud.x - moons.left.x) < COVERED && !isSpeaking(boy),
        call(() => level.chat(moons, '谁关的灯？')),
      ),
    ];
  }
}
