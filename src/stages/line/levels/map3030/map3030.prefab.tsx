import { color, Label } from '@/engine';
import { LetPenPass } from '@/level/components/LetPenPass';
import {
  AnswersTry,
  ExitDoor,
  Ground,
  Lively,
  Picture,
  Plant,
  Platform,
  Prop,
  Retort,
  ScriptDoor,
  Trigger,
} from '@/level/kit';
import { Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';

const VALLEY = -215;
const CREST = -115;
const HOME_X = -775;
const DEN_X = 350;

/** Beyond the left edge of the widest screen; only the smoke of its chimney drifts into the picture. */
const Home = () => (
  <>
    <Prop picture="2d/map3030/home" x={HOME_X} y={VALLEY}>
      <node y={168} color={color('#7a4b2f')}>
        <Label text="Quibby" fontSize={22} />
      </node>
    </Prop>
    <Picture path="2d/map3030/smoke" x={-540} y={105}>
      <AnswersTry />
      <Retort line="饭好啦，回家吃饭~" />
      <Lively bob={5} breathe={0.02} />
    </Picture>
    <ExitDoor x={HOME_X} y={VALLEY} />
  </>
);

const Den = () => (
  <>
    <Prop picture="2d/map3030/den" x={DEN_X} y={VALLEY}>
      <Retort line={['到家啦，快进来~', '牛角？那是……\n装修风格！']} />
    </Prop>
    <ScriptDoor name="CC_nodeDoorFalseSpine" x={DEN_X} y={VALLEY}>
      <Retort line={['没锁，推门就进~', '咬人？谁说的！']} />
    </ScriptDoor>
    <Trigger x={DEN_X} y={VALLEY + 55} width={70} height={110}>
      <LetPenPass />
    </Trigger>
    <node name="CC_nodeMonster" x={DEN_X} y={VALLEY + 52} scale={0} zIndex={1}>
      <Picture name="CC_spriteMonster" path="2d/game/stampede/furball" scale={1.4} />
    </node>
  </>
);

export const map3030 = (
  <LineStage name="map3030" title="Quibby的家在哪里？" place="sunset" cat={[490, VALLEY]}>
    <Home />
    <Den />
    <Prop picture="2d/map3030/letterBox" x={-450} y={-146} retort="有Quibby的信！" />
    <Ground
      name="CC_nodeGroud"
      from={-1500}
      y={VALLEY}
      bends={[
        [-640, 0],
        [-350, CREST - VALLEY],
        [-310, CREST - VALLEY],
        [220, 0],
      ]}
    />
    {/* In the middle of the picture, a line right across which lies level on it. */}
    <Platform x={30} y={10} width={130} />
    <Plant kind="mushroom" x={65} y={10} retort={'我家就在这儿，\n你家呢？'} />
    <Ufo x={-120} y={70} silent />
    <Egg />
    <Hint
      first={[
        [40, 52],
        [-390, -102],
      ]}
    />
  </LineStage>
);
