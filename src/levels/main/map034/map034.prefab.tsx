import { ref } from '@/engine';
import {
  BESIDE_EXIT,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  LockedExit,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { GiftAndKeys, LuckyWheel } from '@/sets/wheel';
import { Disappointment } from './map034.aside';

export const map034 = (
  <Level name="map034" place="spring">
    <Title name="LabelDesc" text="欧气时刻" x={-250} y={165} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="bush" x={-230} />
    <Plant kind="tulip" x={240} />
    <LockedExit x={400}>
      <Retort line={'欧气来了，\n我自然就开'} />
    </LockedExit>
    <LuckyWheel x={70}>
      <GiftAndKeys />
    </LuckyWheel>
    <node name="CC_nodeItems" />
    <Key active={false} />
    <Hero x={-360} />
    <Disappointment />
    <LastWord line={'欧气不够，\n手劲来凑！'} by={ref('CC_nodeRole')} how={BESIDE_EXIT.left} />
  </Level>
);
