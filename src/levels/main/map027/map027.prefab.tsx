import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  BumpBlock,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  SpeechBubble,
  Title,
} from '@/level/kit';

/** Where things grow. */
const BED_X = 128;
const LEDGE = { from: 230, y: 70 };

interface PictureProps {
  name: string;
  picture: string;
  width?: number;
  height?: number;
}

/** Flies out of the block. */
const Gift = ({ name, picture }: PictureProps) => (
  <node name={name}>
    <node>
      <Sprite path={picture} />
      <Lively sway={8} period={0.8} />
    </node>
  </node>
);

const Growing = ({ name, picture, width, height }: PictureProps) => (
  <node name={name} width={width} height={height} anchorY={0}>
    <node anchorY={0}>
      <Sprite path={picture} />
      <Lively sway={1.5} breathe={0.01} />
    </node>
  </node>
);

export const map027 = (
  <Level name="map027" place="farm">
    <Title text="拔苗助长" x={-110} y={190} />
    <Plant kind="little02" x={-60} />
    <Growing name="CC_nodeFlower2" picture="2d/map027/seedling" width={60} height={70} />
    <Growing name="CC_nodeTree" picture="2d/ui/map/b25" width={200} height={250} />
    <Ground to={LEDGE.from + 40} />
    <Ground name="ledge" from={LEDGE.from} y={LEDGE.y} depth={470} />
    <node
      name="CC_nodeGroud"
      x={BED_X}
      y={GROUND_Y}
      width={192}
      height={150}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider width={188} height={44} offsetY={-22} friction={0.6} />
      <Sprite path="2d/map027/groundPiece" />
      <node name="CC_nodeTarget1" y={-4}>
        <Sprite path="2d/game/common/soil" />
      </node>
    </node>
    <node name="CC_nodeTarget" x={BED_X} y={GROUND_Y - 5} />
    <Plant kind="sunflower" x={460} y={LEDGE.y} />
    <ExitDoor x={350} y={LEDGE.y} />
    <BumpBlock x={-190} looks={3} />
    <Gift name="CC_node1" picture="2d/map027/seed" />
    <Gift name="CC_node2" picture="2d/map027/dung" />
    <SpeechBubble x={BED_X - 10} y={-60} text={'越拔越糟……\n重来吧！'} />
    <Hero x={-330} />
  </Level>
);
