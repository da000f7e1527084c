import { ref } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import {
  BESIDE_EXIT,
  Hero,
  LastWord,
  Level,
  Plant,
  Retort,
  Sign,
  Title,
  WithinReach,
} from '@/level/kit';
import { Aqueduct, BED, DesertBed, GardenBlock, TANK } from '@/sets/aqueduct';

export const map008 = (
  <Level name="map008" cat={false} place="desert">
    <Title text="南水北调" x={60} y={185} />
    <Plant kind="cactus" x={30} scale={0.7} retort={'我不喝水，\n省给你种门吧'} />
    {/* Behind the bed, or the water would run down in front of the door. */}
    <Aqueduct>
      <node name="watermaker" {...TANK}>
        <GameWaterMaker
          targetNodeName={BED}
          speed={130}
          initPos={{ x: 20, y: 10 }}
          childIndex={1}
        />
      </node>
    </Aqueduct>
    <DesertBed />
    <Sign x={-440} text="南">
      <Retort line="这边水多得是~" />
    </Sign>
    <Sign x={450} text="北">
      <Retort line={'我们这儿旱得\n连门都长不出来'} />
    </Sign>
    <GardenBlock>
      <GameDrag />
      <WithinReach />
    </GardenBlock>
    <Hero x={-225} />
    <LastWord
      line={'纯天然有机门，\n味道大了点~'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
