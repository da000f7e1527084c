import { BoxCollider, CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, CardView, Figure, Ground, Plant, Retort, Sea, Sign } from '@/level/kit';
import { Crag, curve, Hint, LineStage, MeetsStrokes, Walker } from '@/stages/line/kit';
import { TiedUp } from './map3023.aside';

const BEACH = -215;
const TOP = -20;

export const map3023 = (
  <LineStage name="map3023" title="下坡危险！" place="coast" cat={[-490, TOP]}>
    <Sea y={-245} sharks={[470]} />
    <Crag
      stone="brown"
      points={[
        [-372, TOP - 20],
        [-378, TOP + 86],
        [-358, TOP + 92],
        [-334, TOP + 40],
        [-322, TOP - 20],
      ]}
    />
    <Ground
      name="CC_nodeGroud"
      to={400}
      y={BEACH}
      bends={[
        [-320, TOP - BEACH],
        [160, 0],
      ]}
    />
    <Plant kind="bush" x={-590} y={TOP} />
    <Sign look="signDanger" x={200} y={BEACH} />
    <Plant kind="palm" x={368} y={BEACH} scale={1.2} />
    <node name="CC_nodeStone" x={-205} y={11}>
      <RigidBody gravityScale={2} allowSleep={false} />
      <CircleCollider radius={72} density={8} friction={0.3} />
      <Sprite path="2d/map3023/stone" />
      <AnswersTry />
      <GameBodyMsg msgId={GameMsgIds.map1} />
    </node>
    <Figure name="CC_nodeMonster" who="monster" x={-205} y={83} scale={0.85}>
      <RigidBody type="kinematic" />
      <BoxCollider width={56} height={76} offsetY={38} friction={0} />
      <MeetsStrokes />
      <Retort line={['别推，它自己会滚！', '想挡？挡一个试试~']} />
    </Figure>
    <Walker x={300} y={BEACH} />
    <TiedUp />
    <node name="slope" x={-10} y={-100} />
    <CardView at={ref('slope')} width={860} />
    <Hint
      first={[
        [-412, TOP + 26],
        ...curve([-412, 110], [-370, 172], [-240, 196], [-130, 166], [-92, 80]),
        [-92, -84],
      ]}
    />
  </LineStage>
);
