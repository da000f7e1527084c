/*
 * Builds a plant from two nested nodes. The outer one takes the position, 3 pixels below the given
 * y, and the inner one takes the scale and bears the picture, the touch answer, the retort and the
 * motion. Children hang on the outer node, so the plant's scale doesn't reach them.
 */
import { Sprite } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { Line } from '../speech/Line';
import { Retort } from '../speech/Retort';
import type { ThingProps } from './ThingProps';

/**
 * Each is both the picture's file name and the node's name where none is given.
 */
type PlantKind =
  | 'bush'
  | 'bushAutumn'
  | 'bushBerries'
  | 'cactus'
  | 'fir'
  | 'hibiscus'
  | 'little01'
  | 'little02'
  | 'little04'
  | 'little05'
  | 'mushroom'
  | 'palm'
  | 'rose'
  | 'sunflower'
  | 'tree'
  | 'treeAutumn'
  | 'treeBig'
  | 'treeBlossom'
  | 'tulip';

/** Grows on the ground and sways in the wind. Some have a word for whoever pokes them. */
export const Plant = ({
  name,
  kind,
  y = GROUND_Y,
  scale = 1,
  retort,
  children,
  ...at
}: ThingProps & { kind: PlantKind; retort?: Line | readonly Line[] }) => (
  <node name={name ?? kind} y={y - 3} {...at}>
    <node anchorY={0} scale={scale}>
      <Sprite path={`2d/game/common/${kind}`} />
      <AnswersTry />
      {!!retort && <Retort line={retort} />}
      <Lively sway={1.6} breathe={0.008} period={3.2} />
    </node>
    {children}
  </node>
);
