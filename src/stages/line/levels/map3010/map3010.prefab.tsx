import { ExitDoor, Ground, Plant, Platform, Sea } from '@/level/kit';
import { Beam, Crag, curve, Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';

const ISLAND = 60;
const SHORE = -160;

export const map3010 = (
  <LineStage name="map3010" title="完美弧线" place="coast" cat={[480, SHORE]}>
    <Crag
      points={[
        [-330, -400],
        [-296, -214],
        [-266, -190],
        [-226, -200],
        [-190, -400],
      ]}
    />
    <Crag
      points={[
        [-110, -400],
        [-84, -222],
        [-50, -204],
        [-14, -212],
        [20, -400],
      ]}
    />
    <Sea y={-240} sharks={[-420, -150, 110]} />
    <Ground name="CC_nodeGroud" from={200} y={SHORE} />
    <Beam from={[-350, ISLAND - 3]} to={[-130, ISLAND + 1]} />
    <Crag
      stone="brown"
      points={[
        [-152, 30],
        [52, 30],
        [24, -20],
        [-14, -36],
        [-50, -76],
        [-84, -30],
        [-124, -16],
      ]}
    />
    <Platform x={-50} y={ISLAND} width={220} />
    <Plant kind="bush" x={-30} y={ISLAND} />
    <Plant kind="palm" x={480} y={SHORE} />
    <ExitDoor x={350} y={SHORE} />
    <Ufo x={-240} />
    <Egg />
    <Hint
      first={curve(
        [-466, 30],
        [-436, -60],
        [-360, -130],
        [-220, -168],
        [-50, -178],
        [100, -164],
        [246, -128],
      )}
    />
  </LineStage>
);
