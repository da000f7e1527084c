import { Sprite } from '@/engine';
import { DEPTH, GROUND_Y } from '@/level/measures';
import { Soil } from './Soil';

/** Pixels by which the far rim lies lower than the near ones, and reaches behind them. */
const SUNK = 22;
const OVERLAP = 12;
/** Pixels below the rim to which its crags can be made out. */
const CRAGS = 240;

interface PitProps {
  from: number;
  to: number;
  /** Of the ground beside it. */
  y?: number;
}

/** The far wall of a hole in the ground, darker the deeper it goes. A picture only: nothing stands on it. */
export const Pit = ({ from, to, y = GROUND_Y }: PitProps) => {
  const box = { width: to - from + 2 * OVERLAP, height: DEPTH, anchorY: 1 };
  return (
    <node name="pit" x={(from + to) / 2} y={y - SUNK} {...box} zIndex={-80}>
      <Soil isFlush isBare />
      <node {...box} zIndex={1}>
        <Sprite path="2d/game/ground/pitShade" sizeMode="custom" />
      </node>
      <node {...box} height={CRAGS} zIndex={1}>
        <Sprite path="2d/game/ground/pitCrags" type="tiled" sizeMode="custom" />
      </node>
      {[-1, 1].map((side) => (
        <node x={(side * box.width) / 2} scaleX={-side} anchorX={0} anchorY={1} zIndex={1}>
          <Sprite path="2d/game/ground/pitSide" />
        </node>
      ))}
    </node>
  );
};
