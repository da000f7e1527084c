import { EntryDoor, ExitDoor, Ground, Plant, Platform, Prop } from '@/level/kit';
import { Aloft, Space, Spring } from '@/sets/sky';
import { FarOff, Flag, Hint, LineStage, Walker } from '@/stages/line/kit';
import { Local } from './map3016.aside';

const MEADOW = -220;
const CLIFF = -70;
const CEILING = 160;
const NEXT = { x: 36, raised: 24 };

export const map3016 = (
  <LineStage name="map3016" title="飞向外太空" place="high" cat={[-460, MEADOW + 112]}>
    <FarOff picture="2d/game/line/farIsle" x={-190} y={-20} scale={0.8} bob={5} />
    <FarOff picture="2d/game/line/airship" x={-430} y={60} scale={0.8} bob={10} />
    <Space x={130} />
    {/* Where he runs out of speed. */}
    <Aloft name="alien" path="2d/game/space/alien" x={-250} y={4330} />
    <Local />
    <Ground name="CC_nodeGroud" y={MEADOW} to={20} flush />
    <Ground from={0} y={CLIFF} />
    <EntryDoor x={-460} y={MEADOW} />
    <Plant kind="bush" x={-290} y={MEADOW} />
    <Prop picture="signDanger" x={-170} y={MEADOW} />
    <Plant kind="tree" x={450} y={CLIFF} />
    <Platform x={-280} y={CEILING} width={120} />
    <Platform x={170} y={CEILING} width={120} />
    {/* A ceiling is drawn from one to the other, not right across the screen. */}
    <Flag x={-328} y={CEILING} height={66} />
    <Flag x={218} y={CEILING} height={66} />
    <Spring x={-70} y={MEADOW} />
    {/* For who comes up a ramp. Off the ceiling he flies over it. */}
    <Prop picture="2d/map3016/stand" x={NEXT.x} y={CLIFF} />
    <Spring name="CC_nodeNextSpring" x={NEXT.x} y={CLIFF + NEXT.raised} />
    <ExitDoor x={310} y={CLIFF} />
    <Walker x={-388} y={MEADOW} gravityScale={1} friction={0.02} />
    <Hint
      first={[
        [-300, CEILING + 26],
        [200, CEILING + 26],
      ]}
    />
  </LineStage>
);
