import { Sprite, type Vec2 } from '@/engine';
import { Drift } from '@/level/kit/place/Drift';
import { FlipBook } from '@/level/motion/FlipBook';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Anything that hangs in the sky. */
export const Aloft = ({ path, ...at }: Vec2 & { name?: string; path: string; scale?: number }) => (
  <node {...at}>
    <Sprite path={path} />
    <Lively bob={6} />
    <AnswersTry />
  </node>
);

/** It sails against the wind, and so stays where it is. */
export const Gull = ({ facesLeft, ...at }: Vec2 & { facesLeft?: boolean }) => (
  <node {...at} scaleX={facesLeft ? -1 : 1}>
    <node>
      <Sprite path="2d/game/sky/gull1" />
      <AnswersTry />
    </node>
    <node>
      <Sprite path="2d/game/sky/gull2" />
      <AnswersTry />
    </node>
    <FlipBook every={0.22} />
    <Lively bob={9} period={1.3} />
  </node>
);

/** It comes by again and again. */
export const Plane = (at: Vec2) => (
  <node {...at}>
    <node>
      <Sprite path="2d/game/sky/plane" />
      <Drift speed={40} />
      <Lively bob={6} sway={3} />
      <AnswersTry />
    </node>
  </node>
);

/** Far clouds, 1600 px of them, behind all that flies. */
export const CloudBank = (at: Vec2) => (
  <node {...at} zIndex={-95}>
    <Sprite path="2d/game/sky/cloudBank" />
  </node>
);
