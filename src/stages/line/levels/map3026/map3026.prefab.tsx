import { Sprite } from '@/engine';
import { AnswersTry, ExitDoor, Ground, Lively, Plant, Platform, Prop, Sign } from '@/level/kit';
import { FarOff, Hint, LineStage, Walker } from '@/stages/line/kit';
import { Birds } from './map3026.aside';

const LEDGE = -80;
const PATH = -230;
const ISLE = 10;
const DOOR_X = 340;

/** They sit on the arch of what isn't there. */
const PERCHES = [
  { x: -34, y: 124, angle: 30 },
  { x: 4, y: 137, angle: 0 },
  { x: 40, y: 118, angle: -36 },
];

export const map3026 = (
  <LineStage name="map3026" title="这关门在哪？" place="high" cat={[-480, LEDGE]}>
    <FarOff picture="2d/game/line/farIsle" x={-290} y={130} scale={0.7} bob={5} />
    <Ground from={-270} to={340} y={PATH} />
    <Ground to={-250} y={LEDGE} />
    <Plant kind="tree" x={-470} y={LEDGE} scale={1.2} />
    <Sign look="signRight" x={-40} y={PATH} />
    <Sign look="signRight" x={130} y={PATH} />
    <Sign text="没了" x={280} y={PATH} />
    <Platform x={300} y={ISLE} width={340} />
    <Prop picture="2d/map3026/doorstep" x={DOOR_X} y={ISLE - 4} />
    <ExitDoor x={DOOR_X} y={ISLE} active={false} />
    <node name="CC_nodeBirds" x={DOOR_X} y={ISLE}>
      {PERCHES.map((perch) => (
        <node {...perch}>
          <node anchorY={0}>
            <Sprite path="2d/map3026/sparrow" />
            <Lively breathe={0.04} sway={4} period={1.3} />
            <AnswersTry />
          </node>
        </node>
      ))}
    </node>
    <Birds />
    <Walker x={-400} y={LEDGE} />
    <Hint
      first={[
        [-310, LEDGE + 24],
        [120, ISLE + 26],
        [190, ISLE + 26],
      ]}
    />
  </LineStage>
);
