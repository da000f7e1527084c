import { BoxCollider, CircleCollider, RigidBody } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  BumpBlock,
  ExitDoor,
  FalseDoor,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Picture,
  Plant,
  Retort,
  Sign,
  Title,
  Trigger,
} from '@/level/kit';
import { CaveWall } from '@/sets/shaft';
import { Gift, LOOSE_WIDTH, LooseGround, Sprout, Tree } from '@/sets/treeLift';
import { MirrorLevel } from '@/stages/mirror/kit';
import { CELLAR_DEPTH } from './map526';
import { PaintedDoor } from './map526.aside';

/** Of the bed that is never dunged, and of the one on the loose ground. */
const BEDS = { first: -60, second: 128 };
const SHAFT = { from: BEDS.second - LOOSE_WIDTH / 2, to: BEDS.second + LOOSE_WIDTH / 2 };
const LEDGE_Y = 50;
const CELLAR = { ceiling: -300, floor: GROUND_Y - CELLAR_DEPTH };
const DUNG = { x: -300, y: 60 };

const Bed = ({ name, x }: { name: string; x: number }) => (
  <Picture name={name} x={x} y={GROUND_Y - 4} path="2d/game/common/soil">
    <RigidBody type="static" />
    <BoxCollider width={90} height={24} offsetY={10} sensor />
  </Picture>
);

export const map526 = (
  <MirrorLevel name="map526" place="farm" scrolls>
    <CaveWall top={GROUND_Y - 20} zIndex={-90} />
    <Title text="新拔苗助长" x={-130} y={200} />
    <Sprout name="CC_nodeFlower2" />
    <Sprout name="CC_nodeFlower3" />
    <Tree />
    <Ground to={SHAFT.from + 6} depth={GROUND_Y - CELLAR.ceiling} flush />
    <Ground name="ledge" from={SHAFT.to} y={LEDGE_Y} depth={LEDGE_Y - CELLAR.ceiling} />
    <LooseGround x={BEDS.second}>
      <Picture name="CC_nodeTarget2" y={-4} path="2d/game/common/soil" active={false} />
    </LooseGround>
    <Bed name="CC_nodeTarget" x={BEDS.first} />
    <Bed name="CC_nodeTarget1" x={BEDS.second} />

    <Plant kind="sunflower" x={470} y={LEDGE_Y} />
    <Sign x={360} y={LEDGE_Y} text="门在楼下" />
    <FalseDoor name="paintedDoor" look="doorWood" x={360} y={LEDGE_Y} />

    <Ground name="cellar" place="cave" y={CELLAR.floor} />
    <Plant kind="mushroom" x={-120} y={CELLAR.floor} />
    <Plant kind="mushroom" x={380} y={CELLAR.floor} scale={1.3} />
    <ExitDoor x={-280} y={CELLAR.floor} />
    <Trigger
      x={BEDS.second}
      y={-190}
      width={LOOSE_WIDTH}
      height={20}
      msgId={GameMsgIds.map4}
      count={1}
    />

    <BumpBlock x={-170} />
    <Gift name="CC_node2" picture="2d/game/garden/dung" {...DUNG} width={60} height={60}>
      <AnswersTry />
      <Retort line={'别摸我，\n我臭~'} />
    </Gift>
    <Trigger {...DUNG} width={50} height={50} msgId={GameMsgIds.map3} count={1} />
    <Hero x={-385} />
    <Gift name="CC_node1" picture="2d/game/garden/seed" width={64} height={56} active={false}>
      <RigidBody type="static" gravityScale={3} fixedRotation />
      <CircleCollider radius={25} friction={1} />
      <LetHeroPass />
      <GameBodyMsg3 msgId={GameMsgIds.map2} />
    </Gift>
    <PaintedDoor />
  </MirrorLevel>
);
