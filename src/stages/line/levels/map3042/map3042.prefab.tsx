import { ExitDoor, Ground, Plant, Sea } from '@/level/kit';
import { Egg, Hint, LineStage, Pipe, Post, Ufo } from '@/stages/line/kit';

export const map3042 = (
  <LineStage name="map3042" title="哪来的水管2" place="rain" cat={[480, -40]}>
    <Ground name="CC_nodeGroud" from={290} y={-40} />
    <Plant kind="bush" x={490} y={-40} />
    <ExitDoor x={400} y={-40} />
    <Post x={-330} from={-400} to={-120} />
    <Post x={-130} from={-400} to={-140} />
    <Pipe
      paint="purple"
      through={[
        [-50, -44],
        [-50, -230],
        [64, -230],
        [64, 110],
        [250, 110],
      ]}
      spits={260}
    />
    <Pipe
      paint="orange"
      through={[
        [-170, -10],
        [-170, -140],
        [220, -140],
        [220, -206],
      ]}
    />
    <Pipe
      paint="red"
      through={[
        [-330, 30],
        [-330, -130],
        [-420, -130],
      ]}
      spits={100}
    />
    <Sea y={-262} sharks={[-480, -250, 220]} />
    <Ufo x={-300} y={122} />
    <Egg />
    <Hint
      first={[
        [-384, 78],
        [-126, 14],
      ]}
    />
  </LineStage>
);
