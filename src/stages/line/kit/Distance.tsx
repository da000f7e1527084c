import { type PrefabChild, Sprite } from '@/engine';
import { FAR, Lively, Picture } from '@/level/kit';

/** In front of backdrop and clouds, behind all that the level is about. */
const BEHIND = -80;

interface FarOffProps {
  picture: string;
  x: number;
  y: number;
  scale?: number;
  /** Pixels by which it floats up and down. */
  bob?: number;
  /** Parts of it, such as a `Retort`. */
  children?: PrefabChild;
}

/** Scenery in the haze, which nobody takes for something to draw on. */
export const FarOff = ({ picture, bob = 0, children, ...at }: FarOffProps) => (
  <node {...at} zIndex={BEHIND}>
    <Picture path={picture}>
      {bob > 0 && <Lively bob={bob} period={4} />}
      {children}
    </Picture>
  </node>
);

/** Behind snowy ground, which is lost against the white hills. `y` is that of its tops. */
export const SnowWood = ({ y }: { y: number }) => (
  <node y={y} width={2 * FAR} height={330} anchorY={1} zIndex={BEHIND}>
    <Sprite path="2d/game/line/snowWood" type="tiled" />
  </node>
);
