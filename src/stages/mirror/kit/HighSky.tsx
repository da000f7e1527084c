import { Drift, Lively, Picture } from '@/level/kit';

/** Width of one piece of the cloud bank. */
const BANK = 700;
/** x, y and size of each. */
const BALLOONS = [
  [-330, 130, 0.9],
  [-170, 215, 0.5],
  [420, 190, 0.65],
];

/** What is seen far away on a screen above the first one, whose middle is at `y`. The glass dyes it. */
export const HighSky = ({ y }: { y: number }) => (
  <node name="highSky" y={y} zIndex={-96}>
    {[-1, 0, 1, 2].map((i) => (
      <Picture path="2d/game/mirror/cloudBank" x={i * BANK} y={-60} anchorY={1} />
    ))}
    {BALLOONS.map(([x, up, scale]) => (
      <node x={x} y={up} scale={scale}>
        <Drift speed={8 * scale} />
        <Picture path="2d/game/mirror/airBalloon">
          <Lively bob={8} period={6} />
        </Picture>
      </node>
    ))}
  </node>
);
