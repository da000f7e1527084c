import { Ground, Plant, Prop } from '@/level/kit';
import { FLOOR, Hint, LineStage, LooseExit, Walker } from '@/stages/line/kit';

/** Farther than the camera ever looks. */
const END = 2400;

export const map3013 = (
  <LineStage name="map3013" title="这个门有点怪" place="desert" cat={[-490, FLOOR]}>
    <Ground to={-300} y={FLOOR} />
    <Ground name="CC_nodeGroud" from={-130} to={END} y={FLOOR} />
    {[20, 640, 1010, 1420].map((x) => (
      <Plant kind="palm" x={x} y={FLOOR} />
    ))}
    <Prop picture="little03" x={470} y={FLOOR} />
    <Prop picture="little03" x={860} y={FLOOR} />
    <Prop picture="2d/map3013/footprints" x={92} y={FLOOR - 22} />
    <node name="CC_nodeTriggerPos" x={10} />
    <LooseExit x={200} />
    <Walker x={-440} />
    <Hint
      first={[
        [-346, -176],
        [-84, -176],
      ]}
      second={[
        [330, -70],
        [330, -174],
        [470, -174],
        [344, -70],
      ]}
    />
  </LineStage>
);
