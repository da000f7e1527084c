import { Label, type NodeProps, ref, ScreenFixed } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CameraFollow,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { Bed, DREAM, DREAMER_X, DreamCloud } from '@/sets/bed';
import { Wheel } from '@/sets/wheel';
import { INK } from '@/shell/kit/pieces';

/** Where his room ends and the street begins. */
const FRONT = 170;
const BOOTH_X = 660;
const WHEEL = { x: 885, y: 50 };
/** Of the three numbers on the ticket, and the three balls under it. */
const COLUMNS = [-76, 0, 76];

const Digit = (at: NodeProps) => (
  <node {...at} color={INK}>
    <Label text="0" fontSize={40} />
  </node>
);

/** The numbers run clockwise. The hand shows where the wheel will stop, and changes nothing. */
const LotteryWheel = () => (
  <>
    <Prop picture="2d/game/wheel/wheelStand" x={WHEEL.x} />
    <Picture name="CC_nodeWheel" path="2d/map106/wheel" {...WHEEL}>
      <Wheel />
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <node angle={-60 * i}>
          <node y={84}>
            <Label text={String(i + 1)} fontSize={40} />
          </node>
        </node>
      ))}
    </Picture>
    <Picture
      path="2d/game/wheel/wheelHand"
      name="CC_nodeWheelHand"
      {...WHEEL}
      scale={0.52}
      anchorY={28 / 150}
    />
    <node name="CC_nodeWheelPoint" {...WHEEL} width={250} height={250} />
  </>
);

const Booth = () => (
  <>
    <Picture path="2d/map106/booth" x={BOOTH_X} y={GROUND_Y} anchorY={0}>
      <node y={224}>
        <Label text="抽奖" fontSize={34} />
      </node>
    </Picture>
    <Figure name="CC_nodeGirlSpine" who="girl" x={BOOTH_X + 10} y={GROUND_Y + 40} facesLeft />
    <Prop picture="2d/map106/counter" x={BOOTH_X} />
    <LastWord
      line={'叫他做梦去，\n他真去了？！'}
      by={ref('CC_nodeGirlSpine')}
      how={{ at: { x: 32, y: 44 }, toThe: 'right' }}
    />
    <Trigger x={BOOTH_X - 60} width={80} height={600} />
  </>
);

const Draw = () => (
  <node x={424} y={134}>
    <Picture name="CC_nodeTicket" path="2d/map106/ticket" opacity={0}>
      <node y={43}>
        <Label text="我的号码" fontSize={26} />
      </node>
      {COLUMNS.map((x, i) => (
        <Digit name={`CC_labelTicketNum${i + 1}`} x={x} y={-18} />
      ))}
    </Picture>
    {COLUMNS.map((x, i) => (
      <Picture name={`CC_nodeReward${i + 1}`} path="2d/map106/ball" x={x} y={-100} opacity={0}>
        <Digit name={`CC_labelReward${i + 1}`} />
      </Picture>
    ))}
  </node>
);

export const map106 = (
  <Level name="map106" place="city" entry={false} cat={false} open>
    <Picture path="2d/map106/house" x={FRONT + 10} y={GROUND_Y} anchorX={1} anchorY={0} />
    <Prop picture="2d/map106/calendar" x={-178} y={0}>
      <Retort line="今日宜：做梦" />
    </Prop>
    <Ground from={FRONT} to={1400} flush />
    <Ground to={FRONT} place="indoor" flush />
    <Walls end={BOOTH_X - 70} />
    <CameraFollow max={640} />
    <Furniture kind="housePlant" x={5} />
    <Furniture kind="nightstand" x={-120} />
    <Booth />
    <LotteryWheel />
    <Draw />
    <node name="CC_nodeYHPos1" x={300} y={80} />
    <node name="CC_nodeYHPos2" x={780} y={120} />
    <Bed x={DREAMER_X} />
    <Trigger x={DREAMER_X} width={140} height={600} msgId={GameMsgIds.map2} />
    <Hero x={-200} />
    <DreamCloud>
      <Picture name="CC_nodeDreamBg" path="2d/map106/heaven" />
      <node name="CC_nodeMonsterParent" x={375} y={DREAM.ground - 6}>
        <node name="CC_nodeMonster1">
          <Figure who="moneygod" animation="banzhuan_walk" y={0} facesLeft />
          <Picture path="2d/map106/ball" y={128} scale={1.15}>
            <Digit name="CC_labelNum1" />
          </Picture>
        </node>
      </node>
    </DreamCloud>
    <node zIndex={41}>
      <Title text="欧气满满" x={-100} y={240}>
        <ScreenFixed />
      </Title>
    </node>
    <CardView above={90} width={740} />
  </Level>
);
