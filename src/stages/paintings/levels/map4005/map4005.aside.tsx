import { color, Sprite } from '@/engine';
import { Aside, appear, lastWord, Picture, say, vanish } from '@/level/kit';
import { spanOf } from '@/stages/paintings/kit/Painting';
import type { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { comeNear } from '@/stages/paintings/kit/panning';

/** A lamp that is an eye has to blink now and then. */
class LampBlinks extends Aside {
  override atWin({ nodePicture: picture }: PaintingLevel) {
    const [lamp, horse, lid, night] = ['lamp', 'horse', 'lid', 'night'].map(
      (name) => picture.find(name)!,
    );
    return [
      comeNear(picture, lamp, -60),
      appear(lid, night),
      say(horse, '谁把灯关了？！', { hold: 0.5, onCard: true }),
      vanish(lid, night),
      lastWord(lamp, '我就眨了下眼', { below: true }),
    ];
  }
}

export const Blackout = () => (
  <>
    <Picture name="lid" path="2d/map4005/lid" {...spanOf([900, 112, 280, 120])} active={false} />
    <node name="night" active={false}>
      <node width={1800} height={1080} color={color('#171a33')} opacity={246}>
        <Sprite path="2d/ui/common/singleColor" />
      </node>
      <Picture path="2d/map4005/eyesInTheDark" {...spanOf([650, 260, 900, 520])} />
    </node>
    <LampBlinks />
  </>
);
