import { BoxCollider, RigidBody } from '@/engine';
import { AnswersTry, Figure, Ground, Lively, Picture, Prop, Retort } from '@/level/kit';
import { Exchange, FLOOR, Hint, LineStage, StopsPen, Swarm, Walker } from '@/stages/line/kit';
import { OpensForBees } from './map3059.aside';

const DOOR = 290;

export const map3059 = (
  <LineStage name="map3059" title="进门就过关了！" place="livingRoom">
    <Ground y={FLOOR} />
    <Prop picture="2d/game/room/floorLamp" x={-440} y={FLOOR} />
    <Prop picture="2d/game/room/wardrobe" x={-290} y={FLOOR}>
      <RigidBody type="static" />
      <BoxCollider width={124} height={184} offsetY={92} />
    </Prop>
    <Prop picture="2d/game/room/housePlant" x={470} y={FLOOR} />
    <Figure name="CC_nodeHat" who="men" x={DOOR} y={FLOOR}>
      <Retort line={['敲没用，走进来~', '没埋伏！\n骗你是小蜜蜂！']} />
    </Figure>
    <StopsPen x={DOOR} y={FLOOR} width={80} height={130} />
    <Prop picture="2d/game/line/honey" x={DOOR + 84} y={FLOOR} />
    <Picture path="2d/ui/map/h35" x={DOOR - 30} y={FLOOR + 170} scale={0.6}>
      <Lively bob={8} sway={8} period={0.7} />
      <AnswersTry />
      <Retort line={['嗡？我路过的~', '我就一只！\n真的就一只！']} />
    </Picture>
    <Walker x={-190}>
      <AnswersTry />
      <Retort line={['别推！我再听听……', '谁家的门会嗡嗡响？']} />
    </Walker>
    <Swarm x={DOOR} y={FLOOR + 60} angles={[110, 160]} bees={8} />
    <OpensForBees />
    <Exchange
      bLater
      words={[['CC_nodeBeeMaker', '进了门才算过关呀！'], '那你们过关了，回去吧！']}
    />
    <Hint
      first={[
        [-330, 8],
        [-210, 8],
        [-50, -176],
      ]}
    />
  </LineStage>
);
