import { ref } from '@/engine';
import { Retort, Sea } from '@/level/kit';
import { Balloons, Egg, Hint, LineStage, LooseExit, Reef, Ufo } from '@/stages/line/kit';
import { HollowDoor } from './HollowDoor';

const DOOR = 240;

export const map3046 = (
  <LineStage name="map3046" title="一条线上的蚂蚱" place="coast" cat={[36, -170]}>
    <Reef x={0} y={-170} width={120} stone="brown" />
    <Sea y={-240} sharks={[390, 220, -210, -390]} />
    <Balloons x={DOOR} y={106} paints={['Red', 'Yellow', 'Blue']}>
      <Retort line={['别戳！我恐高！', '戳破一个，\n我可就掉价了']} by={ref('CC_nodeDoorEnd')} />
    </Balloons>
    <LooseExit x={DOOR} y={-24}>
      <Retort line={['敲什么敲？\n先给我找块地', '悬空呢，\n开不了门！']} />
      <HollowDoor />
    </LooseExit>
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
