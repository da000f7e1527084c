import { ref, Skeleton } from '@/engine';
import { Figure, Lively, Retort, ScriptDoor } from '@/level/kit';
import { Drawing, FirstWord, Picture, Strokes, WordPage } from '@/stages/words/kit';
import { DogComesAlong } from './map5006.aside';

const PATH_Y = -196;
/** The middle of each character: together they are 大门, the gate. */
const DA = { x: 110, y: -118 };
const MEN = { x: 340, y: -78 };

export const map5006 = (
  <WordPage name="map5006" title="让蛋安全回家">
    <Picture path="2d/map5006/scene" />
    <ScriptDoor x={MEN.x - 24} y={-190} />
    <Strokes
      name="CC_nodeWordMen2"
      picture="2d/map5006/men"
      x={MEN.x - 2}
      y={MEN.y - 9}
      width={215}
      height={214}
    />
    <Strokes name="CC_nodeWordDa" picture="2d/map5006/da" {...DA} width={164} height={164}>
      <Retort line="个头大，胆子差一点" by={ref('CC_nodeRole')} />
    </Strokes>
    <node name="CC_nodeWordMen1Target" x={DA.x + 50} y={DA.y + 60} width={80} height={80} />
    <node x={DA.x - 10} y={DA.y - 60} width={60} height={50}>
      <Retort line="“太”……太难了" by={ref('CC_nodeRole')} />
    </node>

    <node name="CC_nodeQuan" {...DA} active={false}>
      <Strokes name="CC_nodeWordQuan" picture="2d/map5006/da" width={164} height={164}>
        <Drawing picture="2d/map5006/menDot" x={56} y={66} scale={0.8} />
      </Strokes>
      <Figure name="CC_nodeGou" who="dog" y={PATH_Y - DA.y - 8} facesLeft scale={1.2} />
      <node name="CC_nodeGouTarget" x={-90} y={PATH_Y - DA.y - 8} />
      <node name="CC_nodeWang" x={-135} y={-14} active={false}>
        <Skeleton path="skeleton/marks" animation="dd" />
      </node>
    </node>

    <Figure
      name="CC_nodeMonster"
      who="monster"
      animation="angry"
      x={-130}
      y={PATH_Y}
      facesLeft
      scale={1.7}
    >
      <Retort line="一点都不疼！" />
    </Figure>
    <node name="CC_nodeRoleFailTarget" x={-210} />
    <Figure name="CC_nodeRole" who="quibbet" x={-380} y={PATH_Y - 6} scale={1.1}>
      <Retort line={'别戳我，戳它呀！\n……算了，别惹它'} />
      <FirstWord line="就差一点到家了……" />
    </Figure>
    <node name="CC_nodeWordMen1" x={MEN.x - 59} y={MEN.y + 80} width={76} height={84}>
      <Drawing picture="2d/map5006/menDot">
        <Lively sway={5} period={1.6} />
      </Drawing>
    </node>
    <node name="card" x={200} y={-140} width={560} />
    <DogComesAlong />
  </WordPage>
);
