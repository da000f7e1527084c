import { Cat, ExitDoor, Figure, Ground, Hero, Level, Title } from '@/level/kit';
import { FanClub } from './map098.aside';
import { Curtain, Stage } from './Stage';

export const map098 = (
  <Level name="map098" place="night" entry={false} cat={false}>
    <Title text="偶像计划" y={225} />
    <Ground />
    <ExitDoor x={440} />
    <Cat x={335} />
    <Stage />
    <Figure name="CC_nodeMonster" who="monster" animation="jingya" active={false} />
    <Hero x={-430} />
    <Curtain />
    <node name="CC_nodeClothTempParent" />
    <FanClub />
  </Level>
);
