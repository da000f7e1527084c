import { call, meanwhile, moveTo, on, sineInOut } from '@/engine';
import { Aside, appear, lastWord, say, vanish } from '@/level/kit';
import type { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { comeNear } from '@/stages/paintings/kit/panning';

/** The cloud looks for somebody else. So that was why he is on the roof. */
export class CloudMovesOn extends Aside {
  override atWin({ nodePicture: picture }: PaintingLevel) {
    const [dry, cloud, forgetful] = ['dry', 'cloud', 'forgetful'].map(
      (name) => picture.find(name)!,
    );
    const { x, y } = forgetful;
    return [
      vanish(...dry.parent!.children),
      appear(dry, cloud),
      call(() => cloud.moveInto(picture)),
      call(() => cloud.setPosition(x + 240, y + 20)),
      comeNear(picture, forgetful, -13),
      meanwhile(on(cloud, moveTo(1.1, x - 34, y + 46).ease(sineInOut))),
      say(forgetful, '我上来干嘛来着？', { hold: 0.5, below: true, onCard: true }),
      lastWord(forgetful, '想起来了！收衣服！', { below: true }),
    ];
  }
}
