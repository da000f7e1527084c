import { Cloud, Platform } from '@/level/kit';
import { circle, FarOff, HIVE, Hint, Hive, LineStage, Walker } from '@/stages/line/kit';

export const map3051 = (
  <LineStage name="map3051" title="小心蜜蜂！" place="high">
    <FarOff picture="2d/game/line/farIsle" x={-300} y={-170} scale={1.1} bob={5} />
    <FarOff picture="2d/game/line/farIsle" x={400} y={20} scale={0.7} bob={5} />
    <FarOff picture="2d/game/line/airship" x={240} y={110} scale={0.8} bob={10} />
    <Cloud x={-370} y={150} width={170} />
    <Cloud x={250} y={-236} width={170} />
    <Platform x={0} y={-70} width={84} />
    <Walker x={0} y={-70} />
    <Hive x={-370} y={50} angles={[-50, 0]} bees={4} />
    <Hive x={250} y={-236 + HIVE.foot} stands second angles={[170, 200]} bees={4} />
    <Hint first={[...circle([0, -52], 102), ...circle([0, -52], 102).slice(1, 4)]} />
  </LineStage>
);
