import { Figure, Ground, Plant, Platform } from '@/level/kit';
import { FLOOR, Hint, HiveTree, LineStage, Post, Walker } from '@/stages/line/kit';

const ROOF = -50;

export const map3054 = (
  <LineStage name="map3054" title="小心蜜蜂！" place="forest">
    <Post x={-90} from={FLOOR} to={ROOF - 20} />
    <Post x={90} from={FLOOR} to={ROOF - 20} />
    <Ground name="CC_nodeGroud" y={FLOOR} />
    <Platform name="CC_nodeGroud1" x={0} y={ROOF} width={260} />
    <Figure name="CC_nodeRole1" who="girl" x={60} y={ROOF} facesLeft />
    <Plant kind="mushroom" x={-70} y={ROOF} />
    <Walker x={0} />
    <HiveTree x={-330} ground={FLOOR} side="right" angles={[-70, -50]} bees={5} />
    <HiveTree x={330} ground={FLOOR} side="left" second angles={[230, 250]} bees={5} />
    <Hint
      first={[
        [-166, -176],
        [-166, 70],
        [166, 70],
        [166, -176],
      ]}
    />
  </LineStage>
);
