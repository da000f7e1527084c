import { color, Label, type PrefabChild } from '@/engine';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { PopIn } from '@/shell/kit/PopIn';
import { StaysInSight } from './StaysInSight';

export const TITLE_EDGE = color('#2f5f8f');

interface TitleProps {
  name?: string;
  text: string;
  x?: number;
  y?: number;
  fontSize?: number;
  children?: PrefabChild;
}

/** A level's title, or one word of it, large in the sky. It is often a part of the trick. */
export const Title = ({
  name = 'labelDesc',
  text,
  x = 0,
  y = 155,
  fontSize = 50,
  children,
}: TitleProps) => (
  <node name={name} x={x} y={y}>
    <Label
      text={text}
      fontSize={fontSize}
      outlineWidth={5}
      outlineColor={TITLE_EDGE}
      shadowOffset={4}
      shadowColor={TITLE_EDGE}
    />
    <PopIn />
    <AnswersTry />
    <StaysInSight />
    <LeavesAtWin />
    {children}
  </node>
);
