import { color, Label, type Node, type NodeProps, type Ref, Sprite } from '@/engine';
import { AnswersTry, Retort } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';
import { Lifts } from './Lifts';

const PAPER = color('#fffaf0');

/** Strokes cut from a character. The picture's comment tells where in it they lie; the size is what a finger gets. */
export const Strokes = ({
  picture,
  children,
  ...place
}: NodeProps & { picture: string; width: number; height: number }) => (
  <node {...place}>
    <node>
      <Sprite path={picture} />
      <Lifts />
    </node>
    <AnswersTry />
    {children}
  </node>
);

interface WordProps extends NodeProps {
  text: string;
  size: number;
  ink?: string;
}

/** Characters that stay whole. */
export const Word = ({ text, size, ink, children, ...place }: WordProps) => (
  <node width={size * text.length * 0.9} height={size * 0.9} {...place}>
    <node color={ink ? color(ink) : INK}>
      <Label text={text} fontSize={size} outlineWidth={3} outlineColor={PAPER} />
      <Lifts />
    </node>
    <AnswersTry />
    {children}
  </node>
);

/** A square of a copybook. */
export const Square = ({ size, children, ...place }: NodeProps & { size: number }) => (
  <node width={size} height={size} {...place}>
    <Sprite path="2d/game/words/square" />
    <AnswersTry />
    {children}
  </node>
);

/** The dashed place where something is missing. */
export const Gap = ({ children, ...place }: NodeProps & { width: number; height: number }) => (
  <node {...place}>
    <Sprite path="2d/game/words/gap" />
    <AnswersTry />
    {children}
  </node>
);

interface SpotProps extends NodeProps {
  width: number;
  height: number;
  says: string;
  /** Who answers, if not the thing itself. */
  by?: Ref<Node>;
}

interface DrawingProps extends NodeProps {
  picture: string;
  /** The answer to a finger, and who gives it, if not the thing itself. */
  says?: string;
  by?: Ref<Node>;
}

/** A part of the background that has a word for a finger. */
export const Spot = ({ says, by, ...place }: SpotProps) => (
  <node {...place}>
    <AnswersTry />
    <Retort line={says} by={by} />
  </node>
);

/** Any picture. */
export const Drawing = ({ picture, says, by, children, ...place }: DrawingProps) => (
  <node {...place}>
    <Sprite path={picture} />
    {!!says && <AnswersTry />}
    {!!says && <Retort line={says} by={by} />}
    {children}
  </node>
);
