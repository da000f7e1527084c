import { type PrefabChild, Sprite } from '@/engine';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Afloat } from './Afloat';

/** Looks out of the water with its mouth open. (0, 0) is on the surface. */
export const Shark = ({
  x = 0,
  facesLeft = true,
  still = false,
  children = null as PrefabChild,
}) => (
  <node name="shark" x={x} scaleX={facesLeft ? 1 : -1} anchorY={0.55}>
    <Sprite path="2d/game/ground/shark" />
    <AnswersTry />
    {!still && <Afloat />}
    {children}
  </node>
);
