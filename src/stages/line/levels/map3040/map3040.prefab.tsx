import { ExitDoor, Ground, Sea } from '@/level/kit';
import { curve, Egg, Hint, LineStage, Pipe, Post, Reef, Ufo } from '@/stages/line/kit';

export const map3040 = (
  <LineStage name="map3040" title="哪来的水管！" place="coast">
    <Reef x={-290} y={-176} />
    <Post x={50} from={-400} to={-20} />
    <Sea y={-240} sharks={[-430, -130, 400]} />
    <Ground name="CC_nodeGroud" from={100} to={286} y={-210} />
    <ExitDoor x={224} y={-210} />
    <Pipe
      paint="red"
      through={[
        [220, 70],
        [220, -20],
        [20, -20],
        [-60, 30],
        [-170, 30],
      ]}
    />
    <Ufo x={220} />
    <Egg />
    <Hint
      first={curve([-440, 90], [-430, -30], [-380, -110], [-280, -148], [-60, -168], [160, -184])}
    />
  </LineStage>
);
