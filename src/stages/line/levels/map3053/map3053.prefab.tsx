import { GameMsgIds } from '@/level/GameMsgIds';
import { Ground, Plant } from '@/level/kit';
import { Balloons, FLOOR, Hint, HiveTree, LineStage, Monster, Walker } from '@/stages/line/kit';

export const map3053 = (
  <LineStage name="map3053" title="小心蜜蜂！" place="autumn">
    <Ground y={FLOOR} />
    <Plant kind="treeAutumn" x={440} y={FLOOR} scale={1.3} />
    <Plant kind="bushAutumn" x={-90} y={FLOOR} />
    <Plant kind="mushroom" x={370} y={FLOOR} />
    <Walker x={170} />
    <Balloons x={190} y={114} paints={['Red']} />
    <Monster x={190} y={30} facesLeft msgId={GameMsgIds.map1} />
    <HiveTree x={-300} ground={FLOOR} side="right" angles={[-20, 30]} />
    <Hint
      first={[
        [20, -176],
        [126, -10],
        [330, -176],
      ]}
    />
  </LineStage>
);
