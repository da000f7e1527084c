import { ref, Sprite } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { Parachute } from './Parachute';

/** A rucksack, `CC_nodePack`, and the canopy in it: `nodeShanParent = bind(Parachute)`. */
export const ParachutePack = () => (
  <>
    <Picture name="CC_nodePack" path="2d/game/sky/pack" x={-37} y={52} />
    <node name="CC_nodeShanParent" scale={0}>
      <node name="CC_nodeShan" y={150} width={200} height={150} anchorY={1}>
        <Sprite path="2d/game/sky/parachute" />
      </node>
      <Parachute nodeShan={ref('CC_nodeShan')} nodePack={ref('CC_nodePack')} />
    </node>
  </>
);
