import { Cloud, Platform } from '@/level/kit';
import { circle, HIVE, Hint, Hive, LineStage, Walker } from '@/stages/line/kit';

export const map3051 = (
  <LineStage name="map3051" title="小心蜜蜂！" place="high">
    <Cloud x={-370} y={150} width={170} />
    <Cloud x={250} y={-236} width={170} />
    <Platform x={0} y={-70} width={84} />
    <Walker x={0} y={-70} />
    <Hive x={-370} y={50} angles={[-50, 0]} bees={4} />
    <Hive x={250} y={-236 + HIVE.foot} stands second angles={[170, 200]} bees={4} />
    <Hint first={[...circle([0, -52], 102), ...circle([0, -52], 102).slice(1, 4)]} />
  </LineStage>
);
