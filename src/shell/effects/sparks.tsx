import { type ClipFile, color, Sprite } from '@/engine';

interface SparksProps {
  count: number;
  /** How far they fly, in pixels. */
  radius: number;
  /** Seconds until the last one has gone out, and before the first one shows. */
  seconds: number;
  delay?: number;
  /** How far they have sunk at the end. */
  fall?: number;
  picture?: string;
  /** Width of one. */
  size: number;
  colors: readonly string[];
  /** Keeps several showers in one effect apart. */
  name?: string;
}

/** Pictures that fly to all sides and go out: the nodes, and the tracks of the clip that moves them. */
export function sparks(props: SparksProps) {
  const { count, colors, name = 'spark', size, picture = '2d/game/effect/spark' } = props;
  const numbers = Array.from({ length: count }, (_, i) => i);
  const nodes = numbers.map((i) => (
    <node
      name={name + i}
      width={size}
      height={size}
      opacity={0}
      color={color(colors[i % colors.length]!)}
    >
      <Sprite path={picture} sizeMode="custom" />
    </node>
  ));
  const tracks = Object.fromEntries(numbers.map((i) => [name + i, flight(i, props)]));
  return { nodes, tracks };
}

function flight(i: number, props: SparksProps): ClipFile['tracks'][string] {
  const { count, radius, seconds, delay = 0, fall = 0 } = props;
  const angle = (i / count) * 2 * Math.PI + 0.3;
  // Every other one stays a little behind, so that no bare ring shows.
  const reach = radius * (i % 2 ? 0.72 : 1);
  const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach];
  const end = delay + seconds;
  const turn = delay + seconds * 0.55;
  return {
    x: [
      [delay, 0, 'cubicOut'],
      [end, x],
    ],
    y: [
      [delay, 0, 'cubicOut'],
      [turn, y, 'sineIn'],
      [end, y - fall],
    ],
    scale: [
      [delay, 0.4, 'sineOut'],
      [delay + seconds * 0.3, 1],
      [end, 0.2],
    ],
    opacity: [
      [0, 0, 'step'],
      [delay, 255],
      [turn, 255],
      [end, 0],
    ],
  };
}
