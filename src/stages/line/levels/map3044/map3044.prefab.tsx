import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, CardView, ExitDoor, Ground, Plant, Platform, Prop, Retort } from '@/level/kit';
import { Egg, Exchange, Hint, LineStage, SnowWood, Ufo } from '@/stages/line/kit';
import { SwingAtLast } from './map3044.aside';

const GROUND = -220;
const TRAP = 150;

export const map3044 = (
  <LineStage name="map3044" title="天降陷阱" place="snow">
    <SnowWood y={-56} />
    <Ground
      name="CC_nodeGroud"
      y={GROUND}
      bends={[
        [-420, 190],
        [-330, 150],
        [-80, 20],
        [20, 0],
      ]}
    />
    <Plant kind="fir" x={-560} y={GROUND + 190} />
    <Plant kind="fir" x={480} y={GROUND} scale={1.2} />
    <Prop picture="2d/game/ice/snowman" x={-470} y={GROUND + 190}>
      <Retort line={['我站着不动，\n砸不着~', '它要是下不来，\n多清静']} />
    </Prop>
    <Platform x={TRAP} y={144} width={130} place="meadow" />
    <ExitDoor x={370} y={GROUND} />
    <node name="CC_nodeString" x={TRAP} y={44} width={4} height={60} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider />
      <Sprite path="2d/game/common/string" sizeMode="custom" />
    </node>
    <node name="CC_nodeBlock" x={TRAP} y={20}>
      <RigidBody gravityScale={3} bullet />
      <BoxCollider width={116} height={80} offsetY={-10} density={3} friction={0.8} />
      <Sprite path="2d/map3044/trap" />
      <AnswersTry />
      <GameBodyMsg msgId={GameMsgIds.dead} />
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
    </node>
    <node name="swing" x={TRAP} y={150}>
      <SwingAtLast />
    </node>
    {[1, -1].map((side, i) => (
      <node name={`CC_nodeSling${i + 1}`} x={TRAP - side * 90} y={150} />
    ))}
    <Exchange
      words={[
        ['CC_nodeBlock', '谁要滚过去？\n我想下来活动活动', { at: { x: 76, y: 0 }, toThe: 'right' }],
      ]}
    />
    <Ufo x={-290} />
    <Egg />
    {/* From the island to the door. */}
    <CardView at={ref('CC_nodeString')} above={-145} width={760} />
    <Hint
      first={[
        [TRAP - 30, 170],
        [TRAP - 100, 160],
        [TRAP - 100, -62],
        [TRAP + 100, -62],
        [TRAP + 100, 160],
        [TRAP - 20, 170],
      ]}
    />
  </LineStage>
);
