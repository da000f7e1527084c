import { Animation, AnimationClip } from '@/engine';

interface ToAndFroProps {
  axis: 'x' | 'y';
  from: number;
  to: number;
  /** Of one way. */
  seconds: number;
}

/** Moves its node between two places for ever. A body on it carries and shoves what it meets. */
export const ToAndFro = ({ axis, from, to, seconds }: ToAndFroProps) => {
  const keys = [
    [0, from, 'sineInOut'],
    [seconds, to],
  ] as const;
  const clip = new AnimationClip('toAndFro', {
    wrap: 'pingPong',
    tracks: { '': { [axis]: keys } },
  });
  return <Animation defaultClip={clip} playOnLoad />;
};
