import { ref } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import {
  AnswersTry,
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

const SUN = { x: 423, y: 115 };

export const map008 = (
  <Level name="map008" cat={false} place="desert">
    <Title text="南水北调" x={60} y={185} />
    <Plant kind="cactus" x={30} scale={0.7} retort={['我不喝水，\n省给你种门吧', '别摸，扎手！']} />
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
      <Retort line={['这边水多得是，\n就看你开不开闸', '闸门在我头顶上~']} />
    </Sign>
    <Sign x={450} text="北">
      <Retort line={['我们这儿旱得\n连门都长不出来', '水……水……']} />
    </Sign>
    {/* The backdrop's own sun. */}
    <node name="sun" x={SUN.x} y={SUN.y} width={80} height={80}>
      <AnswersTry />
      <Retort line={['我只管晒，\n不管浇', '热？去南边喝水呀']} />
    </node>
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
