import { ref, Sprite } from '@/engine';
import { Parachute } from './Parachute';

/** A rucksack, `CC_nodePack`, and the canopy in it: `nodeShanParent = bind(Parachute)`. */
export const ParachutePack = () => (
  <>
    <node name="CC_nodePack" x={-37} y={52}>
      <Sprite path="2d/game/sky/pack" />
    </node>
    <node name="CC_nodeShanParent" scale={0}>
      <node name="CC_nodeShan" y={150} width={200} height={150} anchorY={1}>
        <Sprite path="2d/game/sky/parachute" />
      </node>
      <Parachute nodeShan={ref('CC_nodeShan')} nodePack={ref('CC_nodePack')} />
    </node>
  </>
);
