import { Skeleton } from '@/engine';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Cat,
  ExitDoor,
  FADED,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Title,
} from '@/level/kit';
import { House, Loudspeaker, Noise, WINDOWS } from '@/sets/noise';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Jeers } from './map534.aside';

const SPEAKER_X = 270;
const HOUSE_X = -245;
const DOOR = { x: -460, y: GROUND_Y };

export const map534 = (
  <MirrorLevel name="map534" place="night" entry={false} cat={false}>
    <Title text="深夜扰民" x={-10} y={205} />
    <Picture path="2d/map534/porch" x={DOOR.x + 8} y={GROUND_Y - 3} anchorY={0} />
    <House x={HOUSE_X}>
      <Figure
        name="CC_nodeSufferer"
        who="monsterSmall"
        x={WINDOWS.x}
        y={WINDOWS.y - 38}
        animation="wuerduo"
      >
        <AnswersTry />
      </Figure>
    </House>
    <Ground name="CC_nodeGroud" />
    <Plant kind="bush" x={HOUSE_X} scale={0.9} />
    <node name="CC_nodeDoorFalse" {...DOOR} width={104} height={138} anchorY={0}>
      <GameClickTimeCount limitCount={3} limitTime={2} />
      <AnswersTry />
      <node name="CC_nodeDoorFalseSpine" color={FADED}>
        <Skeleton path="skeleton/men" animation="idle" />
        <GameDoor />
      </node>
    </node>
    <Loudspeaker x={SPEAKER_X}>
      <Picture name="CC_nodeBattery" path="2d/map534/battery" y={164}>
        <AnswersTry />
      </Picture>
    </Loudspeaker>
    <Cat x={70} />
    <ExitDoor x={420} />
    <node name="CC_nodeMonster" x={SPEAKER_X + 30} y={GROUND_Y} active={false}>
      <Figure name="CC_nodeMonsterSpine" who="monster" y={0} facesLeft />
    </node>
    <Noise x={SPEAKER_X} msgIdIn={GameMsgIds.map3} msgIdOut={GameMsgIds.map4} />
    <node name="CC_nodeGirl" {...DOOR} width={70} height={100} anchorY={0} active={false}>
      <Figure name="CC_nodeGirlSpine" who="neighbour" y={0} />
      <Picture name="CC_nodeMR" path="2d/map534/scolding" x={30} y={150} active={false}>
        <Lively breathe={0.08} sway={6} period={0.35} />
      </Picture>
    </node>
    <Hero x={-60} />
    <Jeers />
  </MirrorLevel>
);
