import { Sprite } from '@/engine';
import { Retort } from '@/level/kit/speech/Retort';
import { Prop } from '@/level/kit/things/Prop';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Pixels from post to post, and from the ground up to where the string is tied. */
const SPAN = 260;
const TIED = 240;

interface LanternsProps {
  x: number;
  /** What they say to who pokes them. */
  retort?: string;
}

/** Lanterns strung from a post at `x` to the right, 520 px far. */
export const Lanterns = ({ x, retort = '' }: LanternsProps) => {
  const posts = [x, x + SPAN, x + 2 * SPAN];
  return (
    <node name="lanterns">
      {posts.slice(1).map((post) => (
        <node x={post} y={GROUND_Y + TIED} anchorX={1} anchorY={1}>
          <Sprite path="2d/game/newYear/lanterns" />
          <AnswersTry />
          {!!retort && <Retort line={retort} />}
        </node>
      ))}
      {posts.map((post) => (
        <Prop picture="2d/game/newYear/lampPost" x={post} />
      ))}
    </node>
  );
};
