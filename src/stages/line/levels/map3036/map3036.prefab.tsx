import { BoxCollider, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, ExitDoor, Ground, Picture, Plant, Retort, Sea } from '@/level/kit';
import { Egg, Hint, LineStage, type Point, Post, Reef, toVec, Ufo } from '@/stages/line/kit';
import { Bounce } from './Bounce';

interface TrampolineProps {
  x: number;
  y: number;
  angle: number;
  to: Point;
  seconds: number;
}

const Trampoline = ({ to, seconds, ...at }: TrampolineProps) => (
  <>
    <Post x={at.x + at.angle * 0.7} from={-400} to={at.y - 30} />
    <node name="trampoline" {...at} width={150} height={20} anchorY={1}>
      <RigidBody type="static" />
      <BoxCollider />
      <Picture path="2d/map3036/trampoline" y={-48} anchorY={0}>
        <AnswersTry />
        <Retort line={['嘣~\n手指太轻啦', '让蛋来跳！']} />
      </Picture>
      <Bounce to={toVec(to)} seconds={seconds} />
      <GameBodyMsg msgId={GameMsgIds.map1} />
    </node>
  </>
);

/** So low that the bubble at the tip button leaves the door in sight. */
const BANK = -30;

export const map3036 = (
  <LineStage name="map3036" title="开心弹弹乐" place="sea" cat={[480, BANK]}>
    <Trampoline x={-270} y={-130} angle={16} to={[-490, -260]} seconds={1.6} />
    <Trampoline x={0} y={-176} angle={-12} to={[180, -70]} seconds={1} />
    <Trampoline x={180} y={-110} angle={-16} to={[396, BANK + 50]} seconds={0.95} />
    <Reef x={-386} y={-45} width={24} />
    <Reef x={-146} y={-95} width={30} />
    <Sea y={-240} sharks={[-480, 90]} />
    <Ground name="CC_nodeGroud" from={300} y={BANK} depth={500} />
    <Plant kind="palm" x={500} y={BANK} />
    <ExitDoor x={400} y={BANK}>
      <Retort line={['让他弹进来，\n我接着！', '我不弹，\n合页拴着我呢~']} />
    </ExitDoor>
    <Ufo x={-270} />
    <Egg />
    <Hint
      first={[
        [-420, -4],
        [-128, -70],
      ]}
    />
  </LineStage>
);
