import { Skeleton } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  EntryDoor,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { AfraidOfHeights } from './map089.aside';
import { Wing } from './Wing';

const DOOR_X = 420;
const LOCK_Y = GROUND_Y + 58;

const Wings = ({ number, x, y }: { number: number; x: number; y: number }) => (
  <node name={`CC_nodeWing${number}`} x={x} y={y} width={160} height={84}>
    <Wing speed={100 * number} />
    <Retort line={'我们只管搬，\n不管开'} />
    <node>
      {[-1, 1].map((side) => (
        <node x={8 * side} y={-8} scaleX={side}>
          <Picture path="2d/map089/wing" anchorX={0.08} anchorY={0.26}>
            <Lively sway={20} period={0.5 / number} phase={0} />
          </Picture>
        </node>
      ))}
      <Picture path="2d/map089/clasp" y={-18} />
    </node>
    <node name={`CC_nodeKey${number}`} x={18} y={-54} width={76} height={52}>
      <Picture path={`2d/game/common/${number === 1 ? 'key' : 'keySilver'}`} />
    </node>
  </node>
);

export const map089 = (
  <Level name="map089" place="morning" entry={false} cat={false}>
    <Title text="自由飞翔" y={232} />
    <Plant kind="treeBlossom" x={-110} retort={'我也想飞，\n根不答应'} />
    <Plant kind="bush" x={-20} />
    <Plant kind="tulip" x={130} />
    <Ground />
    <EntryDoor name="CC_nodeDoorFalse" x={-420}>
      <node name="CC_nodeDoorWindPos" y={136} />
    </EntryDoor>
    <ExitDoor x={DOOR_X} msgId={GameMsgIds.map1} />
    <node name="CC_nodeLockPos" x={DOOR_X} y={LOCK_Y - 14} width={20} height={20} />
    <node name="CC_nodeLock" x={DOOR_X} y={LOCK_Y} width={90} height={90}>
      <Picture path="2d/map089/chains" />
      <node y={8} scale={1.35}>
        <Skeleton path="skeleton/lock" animation="idle" />
      </node>
      <AnswersTry />
      <node name="CC_nodeLockWindPos" y={74} />
    </node>
    <AfraidOfHeights />
    <Hero x={-320} />
    <node name="CC_nodeKeyParent" />
    <Wings number={2} x={-380} y={142} />
    <Wings number={1} x={-190} y={80} />
  </Level>
);
