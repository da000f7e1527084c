import { ref, Sprite } from '@/engine';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  LockedExit,
  Plant,
  Platform,
  Prop,
  Retort,
  SpeechBubble,
  Title,
  Trigger,
} from '@/level/kit';
import { TimingBar } from '@/level/kit/timing';
import { Fans } from '@/sets/encore';
import { MirrorLevel } from '@/stages/mirror/kit';

const KEY_X = -250;
/** The three kicks pass the sleeper's nose, the padlock, and the top of the door. */
const MOUND = { x: -30, y: -45 };
const LEDGE = { x: 160, y: 72 };

export const map503 = (
  <MirrorLevel name="map503" place="autumn" mirrored={false}>
    <Title text="开弓没有回头路" x={-160} y={190} />
    <Plant kind="treeAutumn" x={430} />
    <Ground from={MOUND.x - 70} to={MOUND.x + 70} y={MOUND.y} depth={100} />
    <Ground />
    <node name="CC_nodeFans">
      <Fans />
      <Figure who="worker" x={250} facesLeft>
        <Retort line={'门框我刷的，\n锁我装的！'} />
      </Figure>
      <Figure who="girl" x={325} facesLeft>
        <Retort line={'后面那扇窗户\n是我家的~'} />
      </Figure>
      <SpeechBubble x={325} y={-10} side="right" />
    </node>
    <Prop picture="2d/map503/cornerFlag" x={110} />
    <Prop picture="2d/map503/goal" {...LEDGE} scale={0.88} />
    <Platform {...LEDGE} width={170} />
    <LockedExit {...LEDGE} />
    <Figure name="CC_nodeSleeper" who="monster" animation="sleep" {...MOUND} facesLeft>
      <Retort line="呼……我在守门……" />
    </Figure>
    <Prop picture="2d/map503/tee" x={KEY_X - 30} />
    <node name="CC_nodeKey" x={KEY_X} y={GROUND_Y + 36} width={72} height={60}>
      <node>
        <Sprite path="2d/game/common/key" />
        <Lively sway={3} />
      </node>
      <AnswersTry />
      <Retort line={'不许用手！\n这是足球~'} by={ref('CC_nodeRole')} />
      <GameKey
        nodePosEnd={ref('posEnd')}
        nodeDoorFalse={ref('nodeDoorFalse')}
        nodeDoorEnd={ref('CC_nodeDoorEnd')}
      />
    </node>
    <Trigger x={KEY_X - 10} height={800} msgId={GameMsgIds.map1} />
    <Trigger x={MOUND.x} y={MOUND.y + 20} height={30} msgId={GameMsgIds.map2} />
    <TimingBar x={-385} y={50} zone={80} />
    <ActionButton name="CC_buttonShoot" icon="kick" replacesJump />
    <Hero x={-400} />
  </MirrorLevel>
);
