import { Sprite } from '@/engine';
import { ExitDoor, Ground, Plant, Sea } from '@/level/kit';
import { Geyser } from '@/level/kit/geyser';
import { FLOOR, Hint, LineStage, Walker } from '@/stages/line/kit';

const LEFT = -300;
const RIGHT = 140;
const WIDTH = 180;

/** Whatever lies on the board stops the spring. */
const Spring = ({ number, x }: { number: number; x: number }) => (
  <>
    <Geyser number={number} x={x} y={FLOOR} lift={100} width={WIDTH} />
    <node name={`CC_nodeFountainCheckPos${number}1`} x={x} y={FLOOR + 90} />
    <node name={`CC_nodeFountainCheckPos${number}2`} x={x} y={FLOOR - 10} />
  </>
);

export const map3033 = (
  <LineStage name="map3033" title="间歇泉" place="morning" cat={[450, -6]}>
    <Sea y={-240} still sharks={[-470]} />
    <node x={(LEFT + RIGHT) / 2} y={-222} anchorY={1}>
      <Sprite path="2d/map3033/mains" />
    </node>
    <Spring number={1} x={LEFT} />
    <Spring number={2} x={RIGHT} />
    <Ground name="CC_nodeGroud" from={RIGHT + WIDTH / 2} y={-6} />
    <Plant kind="fir" x={470} y={-6} />
    <ExitDoor x={350} y={-6} />
    <Walker x={RIGHT - 30} />
    <Hint
      first={[
        [LEFT - 60, -64],
        [LEFT + 60, -64],
        [LEFT + 60, -4],
        [LEFT - 60, -4],
        [LEFT - 60, -54],
      ]}
    />
  </LineStage>
);
