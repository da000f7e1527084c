import { BoxCollider, color, Label, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { CardView, ExitDoor, FalseDoor, Ground, LastWord, Plant, Prop, Sea } from '@/level/kit';
import { Egg, Hint, LineStage, OwnSurface, SnowWood, Ufo } from '@/stages/line/kit';

const YARD = -215;
const PEAK = -50;
const DOOR_X = 330;

const Cottage = () => (
  <>
    <Prop picture="2d/map3025/cottage" x={DOOR_X} y={YARD}>
      <node y={176} color={color('#7a4b2f')}>
        <Label text="礼仪之家" fontSize={22} />
      </node>
      <node name="host" x={-93} y={91}>
        <Sprite path="2d/map3025/host" />
        <LastWord line={'对了……\n你是哪位？'} how={{ toThe: 'left' }} />
      </node>
    </Prop>
    <node name="wall" x={DOOR_X + 50} y={YARD} width={30} height={230} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider />
    </node>
  </>
);

export const map3025 = (
  <LineStage name="map3025" title="要有礼貌哦" place="snow" pits={false} cat={[490, YARD]}>
    <SnowWood y={-56} />
    <Sea y={-225} />
    <Plant kind="fir" x={-60} y={-140} scale={1.2} />
    <Plant kind="fir" x={20} y={-170} />
    <Cottage />
    <Ground
      from={-380}
      y={YARD}
      bends={[
        [-250, PEAK - YARD],
        [-170, 140],
        [-20, 62],
        [110, 18],
        [DOOR_X - 40, 0],
      ]}
    />
    <Ufo x={-285} y={100} />
    <OwnSurface />
    <FalseDoor name="CC_nodeDoorKnock" look="doorWood" x={DOOR_X} y={YARD}>
      <Prop picture="2d/map3025/knocker" y={52} />
      <GameClickTimeCount />
    </FalseDoor>
    <ExitDoor x={DOOR_X} y={YARD} active={false} />
    <CardView above={105} />
    <node name="doorstep" x={DOOR_X + 20} y={YARD + 40} width={30} height={80}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg3 msgId={GameMsgIds.map2} />
      <LetPenPass />
    </node>
    <Egg friction={0.05} />
    <Hint
      first={[
        [-360, 0],
        [-280, 110],
      ]}
    />
  </LineStage>
);
