import { call, easeIn, moveBy, on, put } from '@/engine';
import { Aside, appear, lastWord, Picture, say } from '@/level/kit';
import { cutOut } from '@/stages/paintings/kit/cutOut';
import { spanOf } from '@/stages/paintings/kit/Painting';
import type { PaintingLevel } from '@/stages/paintings/kit/PaintingLevel';
import { comeNear } from '@/stages/paintings/kit/panning';
import type { Patch } from '@/stages/paintings/kit/Secrets';

/** Who sits to the left and to the right of the host, he himself, and the table that hides them. */
const GUESTS: Patch[] = [
  [606, 572.5, 468, 95],
  [1232, 572.5, 528, 95],
];
const HOST: Patch = [902, 545, 134, 150];
const TABLE: Patch = [934, 672, 1124, 104];
/** Unseen, and yet drawn: the wall must be there in the very frame in which the guests are gone. */
const FAINT = 1;

/** Nobody is there when it comes to paying; nobody but one. */
class WhoPays extends Aside {
  override atWin({ nodePicture: picture }: PaintingLevel) {
    const [canvas, wall, host, stare] = ['canvas', 'bareWall', 'host', 'stare'].map(
      (name) => picture.find(name)!,
    );
    const duckUnderTable = () => {
      wall.moveInto(canvas);
      const guests = GUESTS.map((patch) => cutOut(canvas, patch));
      for (const patch of [HOST, TABLE]) cutOut(canvas, patch);
      for (const node of guests) node.runAction(moveBy(0.25, 0, -95).ease(easeIn(2)));
    };
    return [
      comeNear(picture, host),
      say(host, '吃好了？谁买单？', { hold: 0.5, onCard: true }),
      on(wall, put({ opacity: 255 })),
      call(duckUnderTable),
      appear(stare),
      lastWord(host, '那，就你吧！'),
    ];
  }
}

export const Bill = () => (
  <>
    <Picture
      name="bareWall"
      path="2d/map4006/bareWall"
      {...spanOf([934, 572.5, 1124, 95])}
      opacity={FAINT}
    />
    <Picture name="stare" path="2d/map4006/stare" {...spanOf([909, 568, 60, 44])} active={false} />
    <WhoPays />
  </>
);
