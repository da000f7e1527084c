import { color, Label, ref } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  Area,
  CardView,
  Figure,
  Flicker,
  Ground,
  Hero,
  Level,
  Picture,
  Retort,
} from '@/level/kit';
import { Darkness } from '@/level/kit/dark';
import { Campfire } from '@/level/kit/fire';
import { HudButton } from '@/level/kit/hud';
import { FURNITURE, Furniture, Room } from '@/level/kit/rooms';
import { Cord } from './Cord';
import { Microwave } from './Microwave';
import { OutOfReach } from './map133.aside';

const FIRE_X = -235;
const MICROWAVE_X = 190;
/** In front of the darkness. */
const LIT = 45;

const Desk = () => (
  <Area name="CC_nodeFurniture" x={-70} width={90}>
    <Picture path="2d/map133/desk" y={-3} anchorY={0}>
      <AnswersTry />
    </Picture>
    <Picture name="CC_nodeOn" path="2d/map133/screen" x={-1} y={99} active={false} />
    <Picture
      name="CC_nodeLine1"
      path="2d/game/effect/smoke2"
      y={130}
      color={color('#4a4048')}
      opacity={0}
      active={false}
    />
  </Area>
);

const Kitchen = () => (
  <>
    <node name="nodeCanvas">
      <Cord from={ref('nodeDianZha')} plug={ref('CC_nodeChaTou')} />
    </node>
    <node name="nodeDianZha" x={MICROWAVE_X + 60} y={-30} />
    <Area name="CC_nodeWeiBoLu" x={MICROWAVE_X} width={110}>
      <Picture path="2d/map133/microwave" y={-3} anchorY={0}>
        <AnswersTry />
      </Picture>
      <node name="nodeWeiBoLuOn" active={false}>
        <Picture path="2d/map133/glow" x={-19} y={111} />
        <node name="labelTime" x={40} y={124} color={color('#4fd67a')}>
          <Label fontSize={25} />
        </node>
      </node>
      <Microwave />
    </Area>
    <Picture name="CC_nodeChaZuo" path="2d/map133/socket" x={370} y={-12}>
      <AnswersTry />
      <Retort line="这插座装得也太低了" by={ref('CC_nodeRole')} />
    </Picture>
  </>
);

const Extinguisher = () => (
  <node name="CC_nodeMieHuo" x={FIRE_X} y={390}>
    <Picture
      path="2d/ui/common/singleColor"
      y={100}
      width={8}
      height={400}
      anchorY={0}
      color={color('#4d5875')}
    />
    <node name="CC_nodeShui" y={6} active={false}>
      {[-1, 1].map((side) => (
        <Picture path="2d/map133/jet" x={21 * side} angle={10 * side} anchorY={1}>
          <Flicker every={0.2} />
        </Picture>
      ))}
    </node>
    <Picture path="2d/map133/extinguisher" anchorY={0} />
  </node>
);

export const map133 = (
  <Level name="map133" title="加班结束，整点宵夜" place="office" entry={false} cat={false}>
    <Room picture="2d/map133/office" />
    <Ground />
    <Area name="CC_nodeCanZhuo" x={-410} width={110}>
      <Furniture kind="table" y={0} />
      <Picture name="CC_nodeFood" path="2d/map133/food" y={FURNITURE.table.top} anchorY={0}>
        <AnswersTry />
        <Retort line="手指可端不动面" by={ref('CC_nodeRole')} />
      </Picture>
    </Area>
    <Area name="CC_nodeGouhuo" x={FIRE_X}>
      <Campfire name="CC_nodeCampfire" y={0} lit={false} />
      <Picture name="CC_nodeWetLogs" path="2d/map133/wetLogs" y={-6} anchorY={0} active={false} />
    </Area>
    <Desk />
    <Kitchen />
    <Figure name="CC_nodeMonster" who="monster" x={570} active={false} />
    <Hero x={65} />
    <Picture name="CC_nodeBowl" path="2d/map133/bowl" anchorY={0} active={false} />
    <Extinguisher />
    <Darkness name="CC_nodeBg" depth={100} />
    <node zIndex={LIT}>
      <HudButton kind="Tip" />
      <HudButton kind="Restart" />
      <HudButton kind="Stop" />
    </node>
    <node name="CC_nodeChaTou" x={370} y={-48} width={64} height={64} zIndex={LIT}>
      <Picture path="2d/map133/prongs" y={31} active={false} />
      <Picture path="2d/map133/plug" />
    </node>
    <ActionButton text="互动" />
    <OutOfReach />
    <CardView above={148} width={760} />
  </Level>
);
