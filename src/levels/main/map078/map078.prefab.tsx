import {
  AnswersTry,
  Cat,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Sea,
  Shark,
  Title,
} from '@/level/kit';
import { HookButton, Rod } from '@/sets/fishing';
import { RiverGod } from '@/sets/riverGod';
import { CLIFF, GOD, SURFACE } from './layout';

/** From here a swing of 100 degrees clears the shark and ends just short of the far shore. */
const NAIL = { x: -10, y: 240 };

const God = () => (
  <node name="CC_nodeGod" y={GOD.deep} active={false}>
    <RiverGod y={72} scale={1.35} />
    <node name="CC_nodeGodRole" {...GOD.offer}>
      <Picture path="2d/game/river/bubble" />
      <Picture path="2d/map078/goldDoor">
        <Lively bob={3} sway={6} />
      </Picture>
      <node name="CC_nodeGodArea" width={80} height={80} active={false} />
    </node>
  </node>
);

/** The title, which for once has to be nailed to the sky. */
const Signboard = () => (
  <node name="CC_nodePai" {...NAIL} width={240} height={130} anchorY={1}>
    <Picture name="CC_nodePaiArea" path="2d/map078/board" width={240} height={130} anchorY={1}>
      <Lively sway={2} period={3} />
      <Title text="鲨口脱险" y={-87} />
    </Picture>
  </node>
);

export const map078 = (
  <Level name="map078" place="coast" entry={false} cat={false}>
    <Sea y={SURFACE}>
      <node name="CC_nodeTempRoot" y={-SURFACE}>
        <God />
        <Signboard />
        <node name="CC_nodeShark" x={140} y={SURFACE} width={84} height={110}>
          <Shark />
          <LastWord line={'谁钉的招牌？\n给我出来！'} />
        </node>
      </node>
    </Sea>
    <Ground to={-255} y={CLIFF} depth={520} />
    <Ground from={265} />
    <Plant kind="tree" x={-500} y={CLIFF} retort={'水里那位？\n我可不熟'} />
    <Cat x={-400} y={CLIFF} />
    <Prop picture="little03" x={320} />
    <ExitDoor x={440}>
      <node name="CC_nodeDoorEndArea" width={90} height={130} anchorY={0} />
    </ExitDoor>
    <node name="CC_nodeDingArea" {...NAIL} width={84} height={84} />
    <Picture name="CC_nodeDing" path="2d/map078/nail" {...NAIL} anchorX={0.4} anchorY={0.4}>
      <AnswersTry />
    </Picture>
    <Rod x={-335} y={CLIFF + 4} />
    <HookButton />
    <Hero x={-455} y={CLIFF} />
  </Level>
);
