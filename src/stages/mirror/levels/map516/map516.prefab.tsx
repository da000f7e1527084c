import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  AnswersTry,
  ExitDoor,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Retort,
  Sea,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Duck } from '@/sets/seaside';
import { MirrorLevel } from '@/stages/mirror/kit';

/** The strait between the two shores: wider than any leap. */
const STRAIT = { from: -220, to: 200 };
/** The land reaches beyond the screen, wherever it is pulled. */
const LAND = { end: 1400, depth: 700 };

/** Stranded on a cloud, too high for a jump and too far. */
const Raft = () => (
  <node x={175} y={80} width={200} height={80} anchorY={0.9} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider width={190} height={22} offsetY={-11} friction={0.6} />
    <FromAbove />
    <Picture path="2d/game/seaside/raft" anchorY={1} y={4} />
    <Picture path="2d/game/common/cloudPlatform" y={-40} scaleX={1.4} scaleY={0.8}>
      <Lively breathe={0.03} />
    </Picture>
    <AnswersTry />
    <Retort line={'它搁浅在云上了，\n拽不动'} by={ref('CC_nodeRole')} />
  </node>
);

export const map516 = (
  <MirrorLevel name="map516" place="sea" cat={false}>
    <Title text="相对运动" x={-40} y={215} />
    <Sea y={GROUND_Y - 34}>
      <Duck x={25} />
    </Sea>
    <node name="CC_nodeWater" y={GROUND_Y - 10} width={3000} height={400} anchorY={1}>
      <SpeechBubble x={25} y={10} />
    </node>
    <Ground name="CC_nodeGroundLeft" from={-LAND.end} to={STRAIT.from} depth={LAND.depth} />
    <Ground name="CC_nodeGroundRight" from={STRAIT.to} to={LAND.end} depth={LAND.depth} />
    <ExitDoor x={268} />
    <Raft />
    <Hero x={-330} />
  </MirrorLevel>
);
