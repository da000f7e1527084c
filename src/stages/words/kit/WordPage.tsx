import { Label, type PrefabChild, Sprite } from '@/engine';
import { AnswersTry } from '@/level/kit';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { PopIn } from '@/shell/kit/PopIn';
import { edges, INK } from '@/shell/kit/pieces';
import { Drawing } from './writing';

/** The picture that fills a page. */
export const PICTURE = { y: -41, width: 960, height: 450 };
/** The title ends left of where the hint at the tips pops up, and long ones are written smaller. */
const TITLE = { x: -16, right: 118, width: 430 };
/** Pixels of a square of the title, and of the card that shows around a picture. */
const SQUARE = 60;
const MOUNT = 8;

/** A page of an exercise book, which reaches past every screen. */
export const WordPage = ({ name, title, children }: PageProps) => (
  <node name={name}>
    <node name="paper" width={2048} height={1280} zIndex={-100}>
      <Sprite path="2d/game/words/paper" type="tiled" />
    </node>
    <Drawing picture="2d/game/words/pencil" x={270} y={-334} angle={5} />
    <Drawing picture="2d/game/words/eraser" x={-380} y={-336} angle={-12} />
    <TitleRow title={title} />
    {children}
  </node>
);

interface PageProps {
  name: string;
  title: string;
  children: PrefabChild;
}

const TitleRow = ({ title }: { title: string }) => {
  const size = Math.min(SQUARE, TITLE.width / title.length);
  const x = Math.min(TITLE.x, TITLE.right - (size * title.length) / 2);
  return (
    <node name="labelDesc" x={x} y={238}>
      <LeavesAtWin />
      {[...title].map((character, i) => (
        <node x={(i - (title.length - 1) / 2) * size} width={size - 2} height={size - 2}>
          <AnswersTry />
          <Drawing picture="2d/game/words/square" width={size - 2} height={size - 2} />
          <node color={INK}>
            <Label text={character} fontSize={Math.round(size * 0.77)} />
            <PopIn after={0.1 + i * 0.04} />
          </node>
        </node>
      ))}
    </node>
  );
};

/** A picture that is taped onto the page. */
export const Picture = ({
  path,
  x = 0,
  y = PICTURE.y,
  width = PICTURE.width,
  height = PICTURE.height,
}: { path: string; x?: number } & Partial<typeof PICTURE>) => (
  <node name="picture" x={x} y={y} zIndex={-50}>
    <node y={-2} width={width + 2 * MOUNT} height={height + 2 * MOUNT + 4}>
      <Sprite path="2d/game/words/mount" type="sliced" insets={edges(20)} />
    </node>
    <Drawing picture={path} />
    {[-1, 1].map((side) => (
      <node x={side * (width / 2 - 8)} y={height / 2 - 8} angle={side * -40} scale={0.75}>
        <Sprite path="2d/game/words/tape" />
        <AnswersTry />
      </node>
    ))}
  </node>
);
