import { ref } from '@/engine';
import {
  BESIDE_EXIT,
  BumpBlock,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Title,
} from '@/level/kit';
import { Gift, LooseGround, Sprout, Tree } from '@/sets/treeLift';

/** Where things grow. */
const BED_X = 128;
const LEDGE = { from: 230, y: 70 };

export const map027 = (
  <Level name="map027" place="farm">
    <Title text="拔苗助长" x={-110} y={190} />
    <Plant kind="little02" x={-60} />
    <Sprout name="CC_nodeFlower2" />
    <Tree />
    <Ground to={LEDGE.from + 40} />
    <Ground name="ledge" from={LEDGE.from} y={LEDGE.y} depth={470} />
    <LooseGround x={BED_X}>
      <Picture name="CC_nodeTarget1" y={-4} path="2d/game/common/soil" active={false} />
    </LooseGround>
    <node name="CC_nodeTarget" x={BED_X} y={GROUND_Y - 5} />
    <Plant kind="sunflower" x={460} y={LEDGE.y} />
    <ExitDoor x={350} y={LEDGE.y} />
    <BumpBlock x={-190} looks={3} />
    <Gift name="CC_node1" picture="2d/game/garden/seed" active={false} />
    <Gift name="CC_node2" picture="2d/game/garden/dung" active={false} />
    <Hero x={-330} />
    <LastWord line={'苗没长高，\n地长高了！'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
