import { Label } from '@/engine';
import {
  ButtBox,
  Deadly,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  Level,
  Lively,
  LockedExit,
  Pit,
  Prop,
  SmashCrate,
  Title,
} from '@/level/kit';
import { CELL, HALF, Rows } from './Rows';

const BOX_X = -275;

export const map076 = (
  <Level name="map076" place="space" entry={false}>
    <Prop picture="2d/map076/well" />
    <Title text="俄罗斯方块" y={250} fontSize={44} />
    <Pit from={-HALF} to={HALF} />
    <Ground name="CC_nodeGroudCenter" from={-HALF} to={HALF} flush />
    <Ground name="CC_nodeGroud" to={-HALF} flush />
    <Ground from={HALF} flush />
    <Deadly y={GROUND_Y - 260} width={2 * HALF} height={40} harm="fall" />
    <LockedExit x={440} />
    <Key x={-1.5 * CELL} y={GROUND_Y + CELL} />
    <Rows />
    <ButtBox x={BOX_X} />
    <node name="CC_nodeNext" x={BOX_X} y={72}>
      <Label text={'最后\n一块'} fontSize={26} lineHeight={30} />
      <Lively bob={3} />
    </node>
    <SmashCrate x={-455} />
    <SmashCrate x={296} y={GROUND_Y + 73} />
    <SmashCrate x={256} />
    <SmashCrate x={336} />
    <Hero x={-378} />
  </Level>
);
