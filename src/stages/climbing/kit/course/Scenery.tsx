import { Sprite } from '@/engine';
import { Lively, Picture } from '@/level/kit';

interface FarProps {
  picture: string;
  x: number;
  y: number;
}

/** Something that floats far behind the course, too pale to be taken for a foothold. */
export const Distant = ({ picture, ...at }: FarProps) => (
  <node {...at} zIndex={-70} opacity={150}>
    <Picture path={picture}>
      <Lively bob={6} sway={3} period={5} />
    </Picture>
  </node>
);

interface TiledProps {
  picture: string;
  from: number;
  to: number;
  /** Of its lower edge. */
  y: number;
  height: number;
  zIndex?: number;
}

/** An area that is filled with one picture: a wall, a cable, a stream. */
export const Tiled = ({ picture, from, to, ...box }: TiledProps) => (
  <node x={(from + to) / 2} width={to - from} {...box} anchorY={0}>
    <Sprite path={picture} type="tiled" />
  </node>
);
