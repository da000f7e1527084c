import type { Vec2 } from '@/engine';
import { Drift } from '@/level/kit/place/Drift';
import { Picture } from '@/level/kit/things/Picture';
import { FlipBook } from '@/level/motion/FlipBook';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Anything that hangs in the sky. */
export const Aloft = ({ path, ...at }: Vec2 & { name?: string; path: string; scale?: number }) => (
  <Picture path={path} {...at}>
    <Lively bob={6} />
    <AnswersTry />
  </Picture>
);

/** It sails against the wind, and so stays where it is. */
export const Gull = ({ facesLeft, ...at }: Vec2 & { facesLeft?: boolean }) => (
  <node {...at} scaleX={facesLeft ? -1 : 1}>
    <Picture path="2d/game/sky/gull1">
      <AnswersTry />
    </Picture>
    <Picture path="2d/game/sky/gull2">
      <AnswersTry />
    </Picture>
    <FlipBook every={0.22} />
    <Lively bob={9} period={1.3} />
  </node>
);

/** It comes by again and again. */
export const Plane = (at: Vec2) => (
  <node {...at}>
    <Picture path="2d/game/sky/plane">
      <Drift speed={40} />
      <Lively bob={6} sway={3} />
      <AnswersTry />
    </Picture>
  </node>
);

/** Far clouds, 1600 px of them, behind all that flies. */
export const CloudBank = (at: Vec2) => (
  <Picture path="2d/game/sky/cloudBank" {...at} zIndex={-95} />
);
