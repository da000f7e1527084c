import { Ground, Platform, Sea } from '@/level/kit';
import { HIVE, Hint, Hive, LineStage, Reef, ToAndFro, Walker } from '@/stages/line/kit';

const TOP = -50;

export const map3055 = (
  <LineStage name="map3055" title="小心蜜蜂！" place="sunset">
    <Reef x={-420} y={-180} width={90} />
    <Reef x={420} y={-180} width={90} />
    <Sea y={-250} sharks={[-250, 250]} />
    <Ground name="CC_nodeGroud" from={-34} to={34} y={TOP} />
    <Platform name="CC_nodeGroud1" x={-200} y={-170} width={150}>
      <ToAndFro axis="y" from={-170} to={60} seconds={2} />
    </Platform>
    <Platform name="CC_nodeGroud2" x={200} y={60} width={150}>
      <ToAndFro axis="y" from={60} to={-170} seconds={2} />
    </Platform>
    <Walker x={0} y={TOP} />
    <Hive x={-420} y={-180 + HIVE.foot} stands angles={[20, 70]} bees={4} />
    <Hive x={420} y={-180 + HIVE.foot} stands second angles={[110, 160]} bees={4} />
    <Hint
      first={[
        [-54, -190],
        [-54, 30],
        [-30, 62],
        [30, 62],
        [54, 30],
        [54, -190],
      ]}
    />
  </LineStage>
);
