/*
 * Lays out a valley that rises to a hill on the right, with the door on a ledge above the walker's
 * start on the left. The first hint stroke bridges the valley floor, and the second leads from the
 * hill back to the ledge.
 */
import { LetPenPass } from '@/level/components/LetPenPass';
import { ExitDoor, Ground, Plant, Platform, Prop, Trigger, Walls } from '@/level/kit';
import { Crag, Hint, LineStage, Walker } from '@/stages/line/kit';
import { Lift } from './map3012.aside';

/**
 * The floor is open from -320 to -180. The first stroke runs from -360 to -134 and so rests on
 * both sides.
 */
const VALLEY = -225;
/**
 * The bend of the ground takes a height relative to VALLEY: HILL - VALLEY is a rise of 140.
 */
const HILL = -85;
const LEDGE = -50;

export const map3012 = (
  <LineStage name="map3012" title="进门就过关了！" place="autumn" cat={[-470, LEDGE]}>
    <Plant kind="treeAutumn" x={320} y={HILL} scale={1.2} />
    <Crag
      points={[
        [-580, VALLEY - 8],
        [-560, VALLEY + 70],
        [-510, VALLEY + 96],
        [-474, VALLEY + 80],
        [-466, VALLEY - 8],
      ]}
    />
    <Ground to={-320} y={VALLEY} />
    <Ground
      from={-180}
      y={VALLEY}
      bends={[
        [-90, 0],
        [140, HILL - VALLEY],
      ]}
    />
    <Prop picture="2d/map3012/signTurn" x={466} y={HILL} />
    <Trigger x={490} y={HILL + 100}>
      <LetPenPass />
    </Trigger>
    <Walls />
    <Platform x={-340} y={LEDGE} width={330} />
    <ExitDoor x={-370} y={LEDGE} />
    <Lift x={-250} y={LEDGE} />
    <Walker x={-416} y={VALLEY} />
    <Hint
      first={[
        [-360, -202],
        [-134, -202],
      ]}
      second={[
        [-226, -26],
        [186, -58],
      ]}
    />
  </LineStage>
);
