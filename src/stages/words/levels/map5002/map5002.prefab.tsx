/*
 * Lays out a field scene in which 甲 is made of two separate pieces, 田 above and its tail below,
 * with a blade at the left to drag. Nodes without a picture mark the drop target and the points
 * where movements start and end. Touching the memories in the scenery, the helmet or 田 makes the
 * soldier answer, not the thing itself. The tail sits in a node of its own, into which the aside
 * moves the helmet at the win.
 */
import { ref } from '@/engine';
import { Figure, Retort } from '@/level/kit';
import { Crops, Drawing, FirstWord, Picture, Spot, Strokes, WordPage } from '@/stages/words/kit';
import { Scarecrow } from './map5002.aside';

/** The middle of 甲, which stands on its tail like armour on its pole. */
const JIA = { x: -130, y: -106 };
/**
 * Height of the joint between 田 and the tail: -106 - 42 = -148, close to the lower edge of 田 at
 * -78 - 143 / 2 = -149.5.
 */
const CUT_Y = JIA.y - 42;
/** Where the tail is stuck into the ground, beside the field. */
const POST = { x: 432, y: -150 };
/** Parts of the scene that remind him of something. */
const MEMORIES = [
  { x: 346, y: 6, width: 134, height: 130, says: '我的老屋！\n钥匙还在鞋里' },
  { x: 121, y: 97, width: 84, height: 84, says: '夕阳红，\n说的就是我' },
  { x: -384, y: -228, width: 160, height: 50, says: '拴马的。\n马比我先退休' },
];

/**
 * The pieces of 甲, the drop target and both marks for the blade are reckoned from `JIA`, so they
 * move together when it changes. `POST` and the end point of 田 are fixed on the scene instead, the
 * latter at the same x as the crops, 262, and must be moved by hand.
 */
export const map5002 = (
  <WordPage name="map5002" title="如何回乡养老">
    <Picture path="2d/map5002/scene" />
    <Figure name="CC_nodeSoldier" who="neighbour" x={30} y={-170} scale={1.25}>
      <Drawing
        name="helmet"
        picture="2d/map5002/helmet"
        y={86}
        says={'我要退伍，\n不要理发！'}
        by={ref('CC_nodeSoldier')}
      />
      <Retort line={'卸甲！\n不是卸我！'} />
      <FirstWord line="这身甲，穿了四十年……" />
    </Figure>
    {MEMORIES.map((memory) => (
      <Spot {...memory} by={ref('CC_nodeSoldier')} />
    ))}
    <Crops x={262} y={-146} columns={5} />

    <node name="CC_node1" x={JIA.x + 4} y={JIA.y - 63}>
      <Strokes name="CC_nodeWord1" picture="2d/map5002/tail" width={32} height={74} />
    </node>
    <Strokes
      name="CC_nodeWordTian"
      picture="2d/map5002/tian"
      x={JIA.x - 2}
      y={JIA.y + 28}
      width={180}
      height={143}
    >
      <Retort line={'当！好甲！\n……我是说，坏了'} by={ref('CC_nodeSoldier')} />
    </Strokes>
    <node name="CC_nodeTargetDao" x={JIA.x + 4} y={CUT_Y - 36} width={110} height={36} />
    <node name="CC_nodeDaoActionStart" x={JIA.x + 130} y={CUT_Y + 50} />
    <node name="CC_nodeDaoActionEnd" x={JIA.x - 110} y={CUT_Y - 14} />
    <node name="CC_nodeWord1ActionEnd" {...POST} />
    <node name="CC_nodeWordTianActionEnd1" x={262} y={-160} />

    <Strokes
      name="CC_nodeDao"
      picture="2d/map5002/dao"
      x={-380}
      y={-166}
      angle={8}
      width={120}
      height={120}
    >
      <node name="CC_nodeDaoArea" x={-26} y={-8} width={60} height={96}>
        <Drawing picture="2d/map5002/edge" />
      </node>
      <Drawing picture="2d/map5002/tassel" x={-50} y={12} scale={0.8} />
    </Strokes>
    <node name="card" x={180} y={-50} width={610} />
    <Scarecrow />
  </WordPage>
);
