import { CircleCollider, RigidBody, Sprite } from '@/engine';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Figure, Ground, Plant, Prop, Trigger } from '@/level/kit';
import { Beam, curve, Egg, Hint, LineStage, Post, Ufo } from '@/stages/line/kit';

const GROUND = -240;
const STAND = -10;
const HOOP = 190;
const RIM = -110;

const Rim = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={RIM - 6}>
    <RigidBody type="static" />
    <CircleCollider radius={7} friction={0.6} />
  </node>
);

export const map3037 = (
  <LineStage
    name="map3037"
    title="这关的提示由于Quibby 太弹了所以可能不太准"
    place="city"
    cat={[380, GROUND]}
  >
    <Post x={HOOP + 72} from={GROUND} to={RIM + 8} />
    <Post x={-400} from={GROUND} to={STAND} />
    <Post x={-330} from={GROUND} to={STAND} />
    <Ground name="CC_nodeGroud" y={GROUND} />
    <Figure name="CC_nodeFan" who="girl" animation="dance" x={-200} y={GROUND} />
    <Figure who="worker" x={-110} y={GROUND} />
    <Figure name="monster" who="monster" animation="dance" x={-20} y={GROUND} />
    {[-238, -110, 18].map((x) => (
      <Prop picture="fence" x={x} y={GROUND - 6} />
    ))}
    <Plant kind="tree" x={440} y={GROUND} />
    <Beam from={[-430, STAND]} to={[-300, STAND]} />
    <Rim name="nodeLeft" x={HOOP - 62} />
    <Rim name="nodeRight" x={HOOP + 62} />
    <Trigger name="nodeUp" x={HOOP} y={RIM + 36} width={50} height={6} count={1}>
      <LetPenPass />
    </Trigger>
    <Trigger name="nodeDown" x={HOOP} y={RIM - 56} width={40} height={6} msgId={GameMsgIds.map2}>
      <LetPenPass />
    </Trigger>
    <Ufo x={-200} y={76} />
    <Egg restitution={0.92} />
    <node name="hoop" x={HOOP} y={RIM} anchorY={1}>
      <Sprite path="2d/map3037/hoop" />
    </node>
    <Hint
      first={[
        [HOOP - 46, RIM + 22],
        [-380, STAND + 26],
        ...curve([-380, 150], [-100, 160], [130, 110], [HOOP + 40, 20], [HOOP + 66, RIM + 24]),
      ]}
    />
  </LineStage>
);
