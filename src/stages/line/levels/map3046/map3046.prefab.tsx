import { Sea } from '@/level/kit';
import { Balloons, Egg, Hint, LineStage, LooseExit, Reef, Ufo } from '@/stages/line/kit';

const DOOR = 240;

export const map3046 = (
  <LineStage name="map3046" title="一条线上的蚂蚱" place="coast">
    <Reef x={0} y={-170} width={120} stone="brown" />
    <Sea y={-240} sharks={[390, 220, -210, -390]} />
    <Balloons x={DOOR} y={106} paints={['Red', 'Yellow', 'Blue']} />
    <LooseExit x={DOOR} y={-24} />
    <Ufo x={-DOOR} />
    <Egg />
    <Hint
      first={[
        [340, -90],
        [310, -130],
        [80, -144],
        [-80, -144],
        [-310, -50],
      ]}
    />
  </LineStage>
);
