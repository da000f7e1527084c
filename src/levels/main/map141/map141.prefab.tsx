import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Item,
  LastWord,
  Level,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { FatHero } from '@/sets/feast';
import { Apple } from './apples';

export const map141 = (
  <Level name="map141" place="farm">
    <Title text="射中苹果！" y={222} />
    <Ground />
    <Prop picture="2d/map141/tree" x={40} />
    <Prop picture="2d/map141/target" x={455}>
      <Retort line={'靶子？\n我要射的是苹果'} by={ref('CC_nodeRole')} />
    </Prop>
    <Figure name="CC_nodeGirlRole" who="girl" x={320} facesLeft>
      <RigidBody type="static" />
      <BoxCollider width={56} height={84} offsetY={42} sensor />
    </Figure>
    <Item name="CC_nodeGongJian" picture="2d/map141/bow" x={-160} y={GROUND_Y + 44}>
      <RigidBody type="static" />
      <BoxCollider width={40} height={70} sensor />
      <GameBodyMsg msgId={GameMsgIds.map1} />
    </Item>
    <Hero x={-310} />
    <FatHero />
    <node name="CC_nodeApples">
      <Apple x={-75} y={35} />
      <Apple x={-30} y={100} />
      <Apple x={5} y={25} />
      <Apple x={42} y={120} />
      <Apple name="duApple" x={78} y={40} />
      <Apple x={116} y={102} />
      <Apple x={155} y={30} />
    </node>
    <ActionButton name="CC_buttonShoot" icon="2d/map141/bow" text="射箭" hidesOnTap />
    <LastWord line={'其实……\n我瞄的不是苹果'} by={ref('CC_nodeGirlRole')} how={{ toThe: 'left' }} />
  </Level>
);
