import { ExitDoor, Ground, Placard, Plant, Prop, Spikes } from '@/level/kit';
import { Beam, Crag, curve, Egg, Hint, LineStage, Post, StopsPen, Ufo } from '@/stages/line/kit';
import { Learner } from './map3005.aside';

const YARD = -230;
const HILL = -205;
/** Spikes stand in it, low enough for a stroke from rim to rim to cover them. */
const TRENCH = { from: -20, to: 280, y: -258 };

export const map3005 = (
  <LineStage name="map3005" title="滚进门里吧！" place="farm" cat={[-470, YARD + 76]}>
    <Ground from={TRENCH.to} y={HILL} />
    <Ground from={TRENCH.from} to={TRENCH.to} y={TRENCH.y} flush bare />
    <Ground name="CC_nodeGroud" y={YARD} to={TRENCH.from} />
    {/* Who comes back with a run gets over it, and who merely bounces off a pole doesn't. */}
    <Crag
      stone="brown"
      points={[
        [-206, YARD - 6],
        [-196, YARD + 12],
        [-176, YARD + 12],
        [-166, YARD - 6],
      ]}
    />
    <Plant kind="tree" x={460} y={HILL} />
    <StopsPen x={460} y={HILL} height={140} />
    <Prop picture="barrel" x={-470} y={YARD} />
    <Post x={-435} from={YARD} to={80} />
    <Post x={-190} from={YARD} to={-34} />
    <Beam from={[-470, 104]} to={[-150, -40]} />
    <Spikes x={130} y={TRENCH.y} width={288} />
    <Placard text="车库" x={-310} y={YARD + 176} />
    <ExitDoor x={-310} y={YARD} />
    <Ufo x={-250} y={124} />
    <Egg friction={0.1} />
    <Learner />
    <Hint first={[[-190, -204], [280, -164], ...curve([330, -156], [376, -130], [388, 0])]} />
  </LineStage>
);
