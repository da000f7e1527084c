import { delay } from '@/engine';
import { Aside, appear, lastWord, Picture, say, vanish } from '@/level/kit';
import { spanOf } from '@/stages/paintings/kit/Painting';
import type { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { comeNear } from '@/stages/paintings/kit/panning';

/** The sleeper is so large that words from above his head would be out of sight. */
const MUMBLED = { at: { x: -70, y: 85 }, onCard: true };

/** The sleeper wakes, and sees what time it is. */
class SleeperWakes extends Aside {
  override atWin({ nodePicture: picture }: PaintingLevel) {
    const [sleeper, eye] = [picture.find('sleeper')!, picture.find('eye')!];
    return [
      appear(eye),
      comeNear(picture, eye, 36),
      say(sleeper, '几点了？', { hold: 0.5, ...MUMBLED }),
      lastWord(sleeper, '钟化了？再睡五百年', MUMBLED),
      delay(0.6),
      vanish(eye),
    ];
  }
}

export const Awakening = () => (
  <>
    <Picture
      name="eye"
      path="2d/map4004/openEye"
      {...spanOf([816, 674, 150, 100])}
      active={false}
    />
    <SleeperWakes />
  </>
);
