import { ExitDoor, Ground, Placard, Plant, Prop, Spikes } from '@/level/kit';
import { Beam, curve, Egg, Hint, LineStage, Post, Ufo } from '@/stages/line/kit';

const YARD = -230;
const HILL = -50;

export const map3005 = (
  <LineStage name="map3005" title="滚进门里吧！" place="farm" cat={[-470, YARD + 76]}>
    <Ground from={330} y={HILL} />
    <Ground name="CC_nodeGroud" y={YARD} to={330} flush />
    <Plant kind="tree" x={460} y={HILL} />
    <Prop picture="barrel" x={-470} y={YARD} />
    <Post x={-405} from={YARD} to={40} />
    <Post x={-190} from={YARD} to={-14} />
    <Beam from={[-440, 60]} to={[-150, -12]} />
    <Spikes x={150} y={YARD} width={320} />
    <Placard text="车库" x={-310} y={YARD + 176} />
    <ExitDoor x={-310} y={YARD} />
    <Ufo x={-260} />
    <Egg friction={0.1} />
    <Hint first={curve([-190, -206], [-60, -168], [160, -112], [370, -14])} />
  </LineStage>
);
