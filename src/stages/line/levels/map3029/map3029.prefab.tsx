import { ExitDoor, GROUND_Y, Ground, Pit, Spikes } from '@/level/kit';
import { Costumes, Doorkeeper } from '@/sets/doorkeeper';
import { Hint, LineStage, OwnSurface, Walker } from '@/stages/line/kit';
import { MOAT } from './moat';

const BOTTOM = GROUND_Y - 120;

export const map3029 = (
  <LineStage
    name="map3029"
    title="进门就过关了！"
    place="meadow"
    pits={false}
    cat={[320, GROUND_Y + 196]}
  >
    <Pit {...MOAT} />
    <Spikes x={(MOAT.from + MOAT.to) / 2} y={BOTTOM} width={MOAT.to - MOAT.from} />
    <Ground {...MOAT} y={BOTTOM} flush bare />
    <Ground name="CC_nodeGround" to={MOAT.from} />
    <Ground from={MOAT.to} />
    <Doorkeeper x={265} />
    <ExitDoor x={456} />
    <OwnSurface />
    <Costumes door={-460} box={-280} bush={-180} son={130} />
    <Walker x={-375} y={GROUND_Y} />
    <Hint
      first={[
        [MOAT.from - 40, GROUND_Y + 26],
        [MOAT.to + 40, GROUND_Y + 26],
      ]}
    />
  </LineStage>
);
