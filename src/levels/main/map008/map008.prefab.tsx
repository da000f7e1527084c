import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { Hero, Level, Plant, Sign, Title, WithinReach } from '@/level/kit';
import { Aqueduct, BED, DesertBed, GardenBlock, TANK } from '@/sets/aqueduct';

export const map008 = (
  <Level name="map008" cat={false} place="desert">
    <Title text="南水北调" x={60} y={185} />
    <Plant kind="cactus" x={30} scale={0.7} retort={['我不喝水，\n省给你种门吧', '别摸，扎手！']} />
    <DesertBed />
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
    <Sign x={-440} text="南" />
    <Sign x={450} text="北" />
    <GardenBlock>
      <GameDrag />
      <WithinReach />
    </GardenBlock>
    <Hero x={-225} />
  </Level>
);
