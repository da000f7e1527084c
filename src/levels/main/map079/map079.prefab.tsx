import {
  Board,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  OnBone,
  Picture,
  Sea,
  Title,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { Darkness, Spotlight } from '@/level/kit/dark';
import { ChampionCage, HALF, HeroCage } from './cages';
import { LockScreen } from './LockScreen';
import { NewChampion } from './map079.aside';
import { HANDS, HOST } from './show';

const CAGE = -165;
const CHAMPION = 120;
/** Where the stage begins again. */
const SHORE = 290;

export const map079 = (
  <Level name="map079" place="stage" pits={false}>
    <ChampionCage x={CHAMPION} y={0} />
    <node name="CC_nodeTempRoot" />
    <Sea y={GROUND_Y - 85} sharks={[CAGE, 20, 200]} still />
    <Ground to={CAGE - HALF} />
    <Ground from={SHORE} />
    <Board x={(CAGE + HALF + SHORE) / 2} y={GROUND_Y} width={SHORE - CAGE - HALF} />
    <ExitDoor x={452} />
    <Figure name="CC_nodeRoleMonster" who="customer" x={HOST.wings} facesLeft>
      <Picture path="2d/map079/topHat" y={22}>
        <OnBone bone="maozi" />
      </Picture>
    </Figure>
    <Hero x={-390} />
    <HeroCage x={CAGE} />
    <Darkness name="CC_nodeNight" depth={200} />
    <Spotlight name="CC_nodeLight1" x={HOST.spot} />
    <Spotlight name="CC_nodeLight2" x={CAGE} />
    <Spotlight name="CC_nodeLight3" x={CHAMPION} />
    <ChoiceRow pads="stay" x={60} y={-222}>
      {HANDS.map((picture, i) => (
        <Choice
          name={`CC_button${i + 1}`}
          x={(i - 1) * 140}
          width={116}
          height={104}
          picture={picture}
        />
      ))}
    </ChoiceRow>
    <LockScreen />
    <NewChampion />
    <node zIndex={61}>
      <Title text="为什么有个锁屏呢？" y={200} fontSize={46} />
    </node>
  </Level>
);
