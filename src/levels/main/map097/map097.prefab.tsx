import { color, ref, Skeleton, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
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
} from '@/level/kit';
import { HeatLines } from '@/level/kit/fire';
import { Girlfriend, Heart } from '@/sets/girlfriend';
import { HotTemper } from './map097.aside';
import { SOFA } from './Sofa';

const AirCondition = () => (
  <Picture name="CC_nodeAirCondition" path="2d/map097/unit" x={-220} y={140}>
    <Picture name="CC_nodeAirConditionClose" path="2d/map097/flapShut" x={-2} y={-25} />
    <node name="CC_nodeAirConditionOpen" active={false}>
      <Picture path="2d/map097/flapOpen" x={-2} y={-31} />
      <Picture path="2d/map097/light" x={66} y={15} />
    </node>
    <Picture name="CC_nodeAirConditonAir" path="2d/map097/air" y={-60} active={false} />
  </Picture>
);

const Thermometer = () => (
  <Prop picture="2d/map097/thermometer" x={100} y={-22}>
    <Retort line={'四十度！我都\n快成温泉蛋了'} by={ref('CC_nodeRoleGirl')} />
    <node name="mercury" x={-6} y={38} width={8} height={112} anchorY={0} color={color('#f0524f')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
  </Prop>
);

const Sprinkler = ({ x }: { x: number }) => (
  <node x={x} y={GROUND_Y + 27}>
    <node name="CC_nodeWaterMask">
      <node name="CC_nodePenQuanSpine" y={34} scale={0.8} active={false}>
        <Skeleton path="skeleton/geyser" />
      </node>
      <Picture path="2d/map097/nozzle" y={24} />
    </node>
    <Picture path="2d/map097/pipe" x={50} y={12}>
      <AnswersTry />
    </Picture>
    <Picture name="CC_nodeWaterSwitch" path="2d/map097/valve" x={90} y={58} />
  </node>
);

export const map097 = (
  <Level name="map097" place="indoor" mirrored entry={false} cat={false}>
    <Title text="女朋友想降温" x={90} y={190} />
    <Ground />
    <Picture path="2d/map097/rug" x={-305} y={GROUND_Y - 8} />
    {/* The backdrop's own window. */}
    <node name="window" x={384} y={94} width={170} height={160}>
      <AnswersTry />
      <Retort line="外面更热，不能开窗" by={ref('CC_nodeRole')} />
    </node>
    <Thermometer />
    <AirCondition />
    {/* Only its tip looks out from behind the sofa. */}
    <node
      name="CC_nodeAirConditionSwitch"
      x={SOFA.middle + SOFA.home - 56}
      y={-80}
      width={70}
      height={90}
    >
      <Picture path="2d/map097/remote" angle={20} />
    </node>

    <Sprinkler x={-70} />
    <node x={SOFA.middle}>
      <Girlfriend x={SOFA.home} animation="shafa_re" msgId={GameMsgIds.map2}>
        <node name="CC_nodeGirlArea" y={0} width={190} height={130} anchorY={0} />
        <node name="heat">
          <HeatLines across={[-70, 70]} up={[90, 130]} every={[0.25, 0.3]} />
        </node>
        <Heart y={140} scale={0} />
        <LastWord line={'有点冷……\n毯子呢？'} how={{ at: { x: 44, y: 96 }, toThe: 'right' }} />
      </Girlfriend>
    </node>
    <Prop name="CC_nodeIceCreamPos" picture="2d/map097/freezer" x={390} />
    <Trigger x={390} y={GROUND_Y + 50} width={90} height={100} />
    <Hero x={215} />
    <HotTemper />
    <Picture name="CC_nodeAirConditionSignal" path="2d/map097/signal" active={false} />
    <CardView at={ref('CC_nodeRoleGirl')} width={820} />
  </Level>
);
