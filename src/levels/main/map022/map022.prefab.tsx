import { CircleCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDrag } from '@/level/components/GameDrag';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  BESIDE_EXIT,
  Ground,
  Hero,
  Item,
  LastWord,
  Level,
  LockedExit,
  Picture,
  Plant,
  Retort,
  SpeechBubble,
  Title,
  WithinReach,
} from '@/level/kit';

/** Higher than he jumps. */
const TITLE = { x: -30, y: 175 };
const DOOR_X = 300;

/** The end of the title, and a key. */
const Mark = () => (
  <node name="CC_nodeKey" x={TITLE.x + 138} y={TITLE.y} width={70} height={80}>
    <RigidBody type="static" />
    <CircleCollider radius={28} sensor />
    <Picture name="CC_nodeMark" path="2d/map022/mark" />
    <GameDrag />
    <WithinReach />
    <GameKey
      nodePosEnd={ref('posEnd')}
      nodeDoorFalse={ref('nodeDoorFalse')}
      nodeDoorEnd={ref('CC_nodeDoorEnd')}
    />
  </node>
);

/** Right in his way, and too good to be true. */
const WrongKey = () => (
  <Item name="CC_nodeWrongKey" picture="key" x={-40}>
    <RigidBody type="static" />
    <CircleCollider radius={26} sensor />
    <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
  </Item>
);

export const map022 = (
  <Level name="map022" place="night">
    <Title text="门被锁住了" {...TITLE} />
    <Ground />
    <Plant kind="bush" x={110} />
    <Plant kind="fir" x={450} />
    <LockedExit x={DOOR_X}>
      <Picture path="2d/map022/padlock" x={22} y={58}>
        <AnswersTry />
        <Retort line={'这锁眼……\n长得真吃惊'} by={ref('CC_nodeRole')} />
      </Picture>
    </LockedExit>
    <SpeechBubble x={DOOR_X} y={26} side="right" />
    <WrongKey />
    <Mark />
    <Hero x={-300} />
    <LastWord
      line={'塞我一个“！”，\n我能不吃惊吗？'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
