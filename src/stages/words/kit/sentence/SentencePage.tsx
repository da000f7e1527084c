import { type Color, Label, type PrefabChild, ref, Sprite, WHITE } from '@/engine';
import { Retort } from '@/level/kit';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { edges, INK } from '@/shell/kit/pieces';
import { Picture, WordPage } from '../WordPage';
import { Drawing, Square, Word } from '../writing';
import { GameTouchWord } from './GameTouchWord';
import { CELL, SentenceRow } from './SentenceRow';

/** The picture beside the words. */
export const PICTURE = { x: -256, y: 12, width: 440, height: 340 };
const POOL = { x: 246, y: 12, line: 86, gap: 6 };
const ROW_Y = -222;
const LEAD_SIZE = 52;

/** Its id, what it says, for one that flips at the win what it says then, and the speaker's joke about it. */
export type Tile = readonly [id: number, text: string, solved?: string, joke?: string];

interface SentencePageProps {
  name: string;
  title: string;
  picture: string;
  /** Line by line. */
  tiles: readonly (readonly Tile[])[];
  /** The squares of the row, and how large a tile is in them. */
  squares: number;
  tileScale?: number;
  /** Words that stand before the row. */
  lead?: string;
  /** A picture in the last square. */
  seat?: string;
  /** Who and what is in the picture, placed on the page. */
  children: PrefabChild;
}

/** A picture, loose words beside it, and below them the row in which they make a sentence. */
export const SentencePage = (props: SentencePageProps) => {
  const { name, title, picture, tiles, squares, tileScale = 1, lead = '', seat, children } = props;
  const cell = CELL * tileScale;
  const width = squares * cell;
  const leadWidth = lead.length * LEAD_SIZE;
  return (
    <WordPage name={name} title={title}>
      <Picture path={picture} {...PICTURE} />
      {!!lead && <Word name="lead" text={lead} x={-width / 2} y={ROW_Y} size={LEAD_SIZE} />}
      <node name="CC_nodeSquares" x={leadWidth / 2} y={ROW_Y}>
        <LeavesAtWin />
        {Array.from({ length: squares }, (_, i) => (
          <Square x={(i + 0.5) * cell - width / 2} size={cell}>
            {!!seat && i === squares - 1 && <Drawing picture={seat} />}
          </Square>
        ))}
      </node>
      <node name="CC_nodeText" x={leadWidth / 2} y={ROW_Y} width={width} height={cell}>
        <SentenceRow tileScale={tileScale} lead={lead ? ref('lead') : null} />
      </node>
      <node name="CC_nodeWords">
        <LeavesAtWin />
        {tiles.flatMap((line, i) =>
          lineOf(line, POOL.y - (i - (tiles.length - 1) / 2) * POOL.line),
        )}
      </node>
      {children}
      <node name="CC_nodeWarn" opacity={0} zIndex={10}>
        <Drawing name="cross" picture="2d/game/words/warning" />
      </node>
      <node name="card" y={22} width={960} />
    </WordPage>
  );
};

function lineOf(line: readonly Tile[], y: number) {
  const widths = line.map(([, text]) => text.length * CELL + POOL.gap);
  const widthOf = (count: number) => widths.slice(0, count).reduce((sum, each) => sum + each, 0);
  const left = POOL.x - widthOf(line.length) / 2;
  return line.map(([id, text, solved, joke], i) => (
    <node
      name={text}
      x={left + widthOf(i) + widths[i] / 2}
      y={y}
      width={text.length * CELL}
      height={CELL}
    >
      <Card name="scr" text={text} picture="2d/game/words/card" ink={INK} />
      {!!solved && (
        <Card
          name="tar"
          text={solved}
          picture="2d/game/words/cardSolved"
          ink={WHITE}
          active={false}
        />
      )}
      <GameTouchWord worIid={id} wordCount={text.length} />
      {!!joke && <Retort line={joke} by={ref('CC_nodeSpeaker')} />}
    </node>
  ));
}

interface CardProps {
  name: string;
  text: string;
  picture: string;
  ink: Color;
  active?: boolean;
}

const Card = ({ text, picture, ink, ...props }: CardProps) => (
  <node {...props} width={text.length * CELL - 6} height={CELL - 6}>
    <Sprite path={picture} type="sliced" insets={edges(20)} />
    <node y={3} color={ink}>
      <Label text={text} fontSize={56} />
    </node>
  </node>
);
