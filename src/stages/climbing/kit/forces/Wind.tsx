import { Mask, Sprite } from '@/engine';
import { Gust, STREAKS } from './Gust';

interface WindProps {
  name: string;
  from: number;
  to: number;
  /** Of its lower edge. */
  y: number;
  height: number;
  /** px/s to the right. */
  speed: number;
  /** Seconds: from one gust to the next, and of a gust. */
  period: number;
  on: number;
}

/** An area through which gusts blow. They take along whoever is in the air. */
export const Wind = ({ name, from, to, y, height, ...gust }: WindProps) => (
  <node
    name={name}
    x={(from + to) / 2}
    y={y}
    width={to - from}
    height={height}
    anchorY={0}
    zIndex={5}
  >
    <Mask />
    <Gust {...gust} />
    <node
      name="streaks"
      width={to - from + 2 * STREAKS}
      height={height}
      anchorY={0}
      scaleX={Math.sign(gust.speed)}
    >
      <Sprite path="2d/game/climbing/streaks" type="tiled" />
    </node>
  </node>
);
