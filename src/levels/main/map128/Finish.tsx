import { Label } from '@/engine';
import { Figure, Picture, StaysInSight } from '@/level/kit';
import { FAR_BANK, RIVER } from './layout';

interface ArchProps {
  text: string;
  x: number;
  y: number;
  scale: number;
}

/** One stands at either end of the race. */
export const Arch = ({ text, ...at }: ArchProps) => (
  <Picture path="2d/map128/finish" {...at} anchorY={0}>
    <node y={185}>
      <Label text={text} fontSize={36} />
      <StaysInSight />
    </node>
  </Picture>
);

/** The end of the race, with those who wait there. */
export const Finish = () => (
  <node x={RIVER.to} y={FAR_BANK}>
    <Arch text="龙舟赛终点" x={300} y={-3} scale={1.18} />
    <Figure
      name="CC_nodeFan"
      who="customer"
      skin="normal2"
      x={285}
      y={0}
      animation="dance"
      facesLeft
    />
    <Figure name="CC_nodeBoatman" who="merchant" x={385} y={0} animation="dance" facesLeft />
  </node>
);
