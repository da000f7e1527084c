import { ref } from '@/engine';
import { Figure, LastWord, Retort } from '@/level/kit';
import { Crops, Drawing, Picture, Spot, Strokes, WordPage } from '@/stages/words/kit';

/** The middle of 甲, which stands on its tail like armour on its pole. */
const JIA = { x: -130, y: -106 };
const CUT_Y = JIA.y - 42;
/** Where the tail is stuck into the ground, beside the field. */
const POST = { x: 432, y: -150 };

/** What he has to say of the camp that he leaves, and of what waits for him: name, place, size and lines. */
const SIGHTS = [
  ['CC_nodeTent', -382, 0, 160, 150, '这帐篷漏了四十年雨', '别收！\n留给下一个倒霉蛋'],
  ['CC_nodeHouse', 346, 6, 134, 130, '我的老屋！\n钥匙还在鞋里', '屋里没人，\n老鼠替我看家'],
  ['CC_nodeTree', 240, -4, 72, 110, '我走那年，\n它才到我膝盖'],
  ['CC_nodeSun', 121, 97, 84, 84, '太阳都下班了，\n我还穿着甲', '夕阳红，\n说的就是我'],
  ['CC_nodeRack', -384, -228, 160, 50, '拴马的。\n马比我先退休'],
] as const;

/** What the soldier says to who wants to carry 甲 to the field as it is. */
const TooHeavy = () => (
  <Retort line={['这甲太沉，扛不回去', '要是没那条尾巴……']} by={ref('CC_nodeSoldier')} />
);

export const map5002 = (
  <WordPage name="map5002" title="如何回乡养老">
    <Picture path="2d/map5002/scene" />
    <Figure name="CC_nodeSoldier" who="neighbour" x={30} y={-170} scale={1.25}>
      <Drawing name="CC_nodeHelmet" picture="2d/map5002/helmet" y={86}>
        <LastWord line="转岗稻草人！" how={{ toThe: 'left' }} />
      </Drawing>
      <Retort line={['甲不卸，回不了乡', '这尾巴……真碍事']} />
    </Figure>
    {SIGHTS.map(([name, x, y, width, height, ...says]) => (
      <Spot name={name} {...{ x, y, width, height, says }} by={ref('CC_nodeSoldier')} />
    ))}
    <Spot
      x={262}
      y={-180}
      width={360}
      height={130}
      says={['空着呢，就等我回去种', '门口还缺个稻草人']}
      by={ref('CC_nodeSoldier')}
    />
    <node name="CC_nodeHome" x={180} y={-50} />
    <Crops x={262} y={-146} columns={5} />

    <node name="CC_node1" x={JIA.x + 4} y={JIA.y - 63}>
      <Strokes name="CC_nodeWord1" picture="2d/map5002/tail" width={32} height={74}>
        <TooHeavy />
      </Strokes>
    </node>
    <Strokes
      name="CC_nodeWordTian"
      picture="2d/map5002/tian"
      x={JIA.x - 2}
      y={JIA.y + 28}
      width={180}
      height={143}
    >
      <TooHeavy />
    </Strokes>
    <node name="CC_nodeTargetDao" x={JIA.x + 4} y={CUT_Y - 36} width={110} height={36}>
      <Drawing name="CC_nodeMark" picture="2d/map5002/mark" y={36} opacity={0} />
    </node>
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
  </WordPage>
);
