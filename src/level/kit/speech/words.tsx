import { color, Label, type NodeProps, type PrefabChild, Sprite } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { Line } from './Line';
import { Speech } from './Speech';

const INK = color('#2b2340');

interface SpeechBubbleProps {
  name?: string;
  /** Where its tail points to. */
  x: number;
  y: number;
  text?: Line;
  /** Seconds after which it says its text by itself. */
  after?: number;
  /** Side to which the tail leans. */
  side?: 'left' | 'right';
  /** The tail is at the bubble's corner on that side. */
  cornered?: boolean;
  /** It hangs under that place. */
  below?: boolean;
}

/** A place from which words come; as a child it goes with its parent. Its `Speech` can `say('…')` and `hush()`. */
export const SpeechBubble = ({
  name = 'CC_nodeBubble',
  x,
  y,
  text = '……',
  after = -1,
  side = 'left',
  cornered = false,
  below = false,
}: SpeechBubbleProps) => (
  <node name={name} x={x} y={y}>
    <Speech text={text} after={after} side={side} cornered={cornered} bBelow={below} />
  </node>
);

interface SignProps {
  name?: string;
  x: number;
  y?: number;
  /** On an empty board; two characters fit well. */
  text?: string;
  look?: 'sign' | 'signDanger' | 'signRight';
  children?: PrefabChild;
}

/** A signboard on a post. */
export const Sign = ({
  name = 'sign',
  x,
  y = GROUND_Y,
  text,
  look = 'sign',
  children,
}: SignProps) => (
  <node name={name} x={x} y={y - 4} anchorY={0}>
    <Sprite path={`2d/game/common/${look}`} />
    <AnswersTry />
    {children}
    {!!text && (
      <node y={73} width={76} height={36} color={INK}>
        <Label text={text} fontSize={28} overflow="shrink" />
      </node>
    )}
  </node>
);

/** A board without a post, as one hangs above a door. Four characters fit. */
export const Placard = ({ text, children, ...at }: NodeProps & { text: string }) => (
  <node {...at}>
    <Sprite path="2d/game/common/placard" />
    <node y={2} color={INK}>
      <Label text={text} fontSize={25} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
