import { color, ref, Skeleton, Sprite } from '@/engine';
import { AnswersTry, Figure, Flicker, Lively, Retort } from '@/level/kit';
import { Drawing, FirstWord, PICTURE, Picture, Strokes, Word, WordPage } from '@/stages/words/kit';
import { Neighbour } from './map5003.aside';

/** The logs of the first one still land on the picture. */
const TREES = [-335, -190, 150, 310];
const MONSTERS = [
  { who: 'monster', x: -280, y: -240 },
  { who: 'wolf', x: -250, y: -130 },
  { who: 'monsterBig', x: -30, y: -130 },
  { who: 'imp', x: 60, y: -235 },
  { who: 'monsterSmall', x: 150, y: -170 },
];
const FIRE_Y = -196;
const BOX = { x: 420, y: -254, anchorY: 0 };
/** They lie to either side of the axe. */
const SMALL_TOOLS = [
  { name: 'CC_nodeLian', picture: '2d/map5003/broom', x: 150 },
  { name: 'CC_nodeChui', picture: '2d/map5003/hammer', x: 326 },
];

/** 火 in its flames. It grows from its foot. */
const Fire = () => (
  <node name="CC_nodeFire" y={FIRE_Y} width={130} height={150} anchorY={0}>
    <node name="CC_nodeFire1" y={60}>
      <Drawing picture="2d/game/fire/glow" scale={2.2} />
      <Lively breathe={0.05} period={1} />
    </node>
    <node name="CC_nodeFire2">
      <Drawing picture="2d/game/fire/flame" anchorY={0} scale={2} />
      <Flicker every={0.1} />
    </node>
    <Drawing picture="2d/map5003/huo" y={52} scale={0.85} />
    <AnswersTry />
    <Retort line="千万别灭……" by={ref('CC_nodeRole')} />
  </node>
);

const Tools = () => (
  <>
    {SMALL_TOOLS.map((tool) => (
      <Strokes {...tool} y={-212} width={72} height={80} active={false} />
    ))}
    <node name="CC_nodeFuSpine" x={238} y={-196} width={80} height={96} active={false}>
      <node x={-4} y={-42}>
        <Skeleton path="skeleton/axe" animation="idle" />
      </node>
    </node>
  </>
);

export const map5003 = (
  <WordPage name="map5003" title="如何安全度过黑夜">
    <Picture path="2d/map5003/scene" />
    <Drawing picture="2d/game/fire/logs" y={FIRE_Y} scale={1.3} />
    <node name="CC_nodeBlack" {...PICTURE} color={color('#0d0b24')} opacity={0}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <Drawing name="CC_nodeDawn" picture="2d/map5003/dawn" y={PICTURE.y} opacity={0}>
      <Word text="日" x={-28} y={70 - PICTURE.y} size={54} ink="#d2452a" />
    </Drawing>
    {TREES.map((x, i) => (
      <node name={`CC_nodeSen${i + 1}`} x={x} y={-84} width={130} height={150} anchorY={0}>
        <Strokes picture="2d/map5003/sen" y={72} width={146} height={149}>
          <Retort line={'哈哈哈，别挠！\n我怕痒'} />
        </Strokes>
      </node>
    ))}
    <node y={128} scale={0.86}>
      <node name="CC_nodeMoon" x={-500}>
        <Drawing picture="2d/game/bg/moon" scale={0.9} />
        <Word name="CC_nodeMoon1" text="月" size={56} width={110} height={110} ink="#c98a1b">
          <Retort line={'别拽！\n我自己会走'} />
        </Word>
        <Lively sway={10} period={2} />
      </node>
    </node>
    <node name="tent" x={-370} y={-222} width={130} height={104} anchorY={0}>
      <AnswersTry />
      <Drawing name="eyes" picture="2d/map5003/eyes" y={24} scale={1.25} active={false} />
      <Retort line="有人了！" />
    </node>
    <Figure name="CC_nodeRole" who="quibbet" x={-150} y={-214} scale={1.2}>
      <Retort line={'别戳我，\n看着火！'} />
      <FirstWord line="火可不能灭啊……" />
    </Figure>
    <Fire />
    <node name="CC_nodeMonsters" active={false}>
      {MONSTERS.map((monster) => (
        <Figure {...monster} animation="angry" facesLeft={monster.x > -150} scale={1.1} />
      ))}
    </node>

    <Drawing name="CC_nodeBoxClose" picture="2d/map5003/box" {...BOX}>
      <Lively breathe={0.04} period={0.9} />
    </Drawing>
    <Drawing name="CC_nodeBoxOpen" picture="2d/map5003/boxOpen" {...BOX} active={false} />
    <node name="CC_nodeToolStart" x={420} y={-190} />
    <Strokes name="CC_nodeMu" picture="2d/map5003/mu" width={70} height={70} active={false} />
    <Tools />
    <node name="card" x={-150} y={-105} width={680} />
    <Neighbour />
  </WordPage>
);
