import { Ground, Plant } from '@/level/kit';
import { Hint, HiveTree, LineStage, Walker } from '@/stages/line/kit';

export const map3058 = (
  <LineStage name="map3058" title="保护Quibbet！" place="morning">
    <Ground from={0} y={-230} />
    <Ground from={-170} to={20} y={-60} />
    <Ground to={-150} y={40} depth={500} />
    <Plant kind="fir" x={-440} y={40} />
    <Plant kind="fir" x={-340} y={40} scale={0.7} />
    <Plant kind="fir" x={220} y={-230} scale={0.7} />
    <Walker x={-30} y={-60} />
    <HiveTree x={350} ground={-230} side="left" angles={[150, 220]} bees={8} />
    <Hint
      first={[
        [-240, 68],
        [80, 68],
        [80, -204],
      ]}
    />
  </LineStage>
);
