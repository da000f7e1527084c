import {
  AnswersTry,
  CodeDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Item,
  Picture,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { MissesCoins } from './map506.aside';
import { BombTemplates, Runner, Saucer, Tile } from './pieces';

export const map506 = (
  <MirrorLevel name="map506" place="spring">
    <Title text="密码是？" x={-350} y={150} />
    <Ground name="CC_nodeGround" />
    <Plant kind="rose" x={130} />
    <Plant kind="tulip" x={370} />
    <Plant kind="bush" x={460} />
    <node name="CC_nodeMonsterPos" x={460} y={GROUND_Y} />
    <CodeDoor x={280} blocks={['digit1', 'digit2', 'digit3', 'digit4']} />
    <Item picture="2d/game/effect/heart" x={280} y={70}>
      <Retort line="520？太老套啦~" />
    </Item>
    <Tile place={1} x={-180} digit={1} />
    <Tile place={2} x={-80} digit={2} />
    <Tile place={3} x={20} digit={4} />
    <Tile place={4} x={120} digit={0}>
      <Picture name="CC_nodeWH" path="2d/map506/smokeRing" zIndex={-1} active={false} />
    </Tile>
    <Runner name="CC_nodeMonster" height={52}>
      <Picture name="CC_nodeMonsterSprite" path="2d/game/stampede/furball" y={32} scale={0.85}>
        <AnswersTry />
        <Retort line="别数我！" />
      </Picture>
    </Runner>
    <Runner name="CC_nodeMonster2" height={70}>
      <Figure who="monster" animation="run" y={0} scale={0.7} facesLeft />
      <Figure who="monster" animation="dance" y={52} scale={0.62} facesLeft />
    </Runner>
    <node name="sky" y={220}>
      {[20, -110, -240, -370].map((x, i) => (
        <Saucer number={i + 1} x={x} />
      ))}
    </node>
    <BombTemplates />
    <Hero x={-400} />
    <MissesCoins />
  </MirrorLevel>
);
