import { PolygonCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { CardView, Figure, Picture, Sea } from '@/level/kit';
import { Beam, DrawingPad, Hint, LineStage, Post, WALKER_SHAPE, Walker } from '@/stages/line/kit';

const PIER = -160;
const PAD = { x: -70, y: 70, width: 720, height: 150 };

const Pier = ({ name, from, to }: { name?: string; from: number; to: number }) => (
  <>
    {[from + 30, (from + to) / 2, to - 30].map((x) => (
      <Post x={x} from={-420} to={PIER} />
    ))}
    <Beam name={name} from={[from, PIER]} to={[to, PIER]} />
  </>
);

export const map3020 = (
  <LineStage name="map3020" title="击剑比赛" place="sunset" cat={[-460, PIER]}>
    <Pier name="CC_nodeGroud" from={-490} to={-20} />
    <Pier from={270} to={490} />
    <Sea y={-235} sharks={[-300, 60, 190]} />
    <Figure name="CC_nodeRoleMonster" who="fencer" x={340} y={PIER} facesLeft>
      <RigidBody gravityScale={3} fixedRotation allowSleep={false} />
      <PolygonCollider points={WALKER_SHAPE} density={20} friction={1} />
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
    </Figure>
    <Picture name="CC_nodeHilt" path="2d/map3020/hilt" />
    <Walker x={-380} y={PIER} />
    <DrawingPad {...PAD} caption="在这里画一把剑">
      <Picture path="2d/map3020/hilt" x={-PAD.width / 2 + 50} scale={1.8} opacity={150} />
    </DrawingPad>
    <node name="duel" x={120} y={PIER} />
    <CardView at={ref('duel')} width={800} />
    <Hint
      first={[
        [-360, PAD.y],
        [255, PAD.y],
      ]}
    />
  </LineStage>
);
