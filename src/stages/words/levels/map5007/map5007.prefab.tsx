/*
 * Lays out the wolf level: three helpers with their names on the left, the wolf on the right, and
 * 王 as a loose tile that completes his name. Figures and touch areas are separate nodes, tied
 * together by the level class through their `CC_` names. What appears later, the 虎 and the cork,
 * is already in place but inactive.
 */
import { ref } from '@/engine';
import { Figure, LastWord, Lively, Prop, Retort, Speech } from '@/level/kit';
import { Drawing, FirstWord, Picture, Strokes, Word, WordPage } from '@/stages/words/kit';

/**
 * The ground on which the three helpers stand; the wolf has his own y.
 */
const FLOOR_Y = -206;
/**
 * One column per helper, shared by figure, name and touch area, so moving a column keeps them
 * together. The cork follows the gun too: it starts at -10 + 82 = 72 and lands at -10 + 190 = 180,
 * short of the wolf at 298.
 */
const X = { cat: -360, dog: -190, gun: -10, wolf: 298 };
const NAMES = { y: -20, size: 92 };

/**
 * 狼 stands at 298 - 96 = 202 and the tile 王 at 298, both at y 22, so the two read as one title
 * until 王 is dragged off.
 */
export const map5007 = (
  <WordPage name="map5007" title="如何击败狼王">
    <Picture path="2d/map5007/scene" />
    <Word name="CC_nodeWordMao" text="猫" x={X.cat} {...NAMES} />
    <Word name="CC_nodeWordHu" text="虎" x={X.cat} y={50} size={130} ink="#e5700f" active={false} />
    <Word text="狗" x={X.dog} {...NAMES} />
    <Word text="枪" x={X.gun} {...NAMES} />
    <Word text="狼" x={X.wolf - 96} y={22} size={NAMES.size} />

    <node name="CC_nodeQiang" x={X.gun} y={FLOOR_Y} width={150} height={120} anchorY={0}>
      <Drawing name="CC_nodeQiangProp" picture="2d/map5007/gun" y={76} says="我可是远程的！" />
    </node>
    <Drawing
      name="CC_nodeBullet"
      picture="2d/map5007/cork"
      x={X.gun + 82}
      y={FLOOR_Y + 60}
      active={false}
    />
    <node name="CC_nodeBulletTarget" x={X.gun + 190} y={FLOOR_Y - 16} />
    <Prop picture="2d/map5007/bone" x={150} y={-254} />
    <Figure name="CC_nodeGou" who="dog" x={X.dog} y={FLOOR_Y} scale={1.5}>
      <Retort line="我有腿，不用拖" how={{ below: true }} />
      <LastWord line={'猫哥……\n不对，虎哥！'} how={{ at: { x: 80, y: 0 }, toThe: 'right' }} />
    </Figure>
    <Figure name="CC_nodeMao" who="cat" x={X.cat} y={FLOOR_Y} scale={1.4}>
      <Retort line="别拽，我自己会扑" how={{ below: true }} />
    </Figure>
    <Figure name="CC_nodeLang" who="wolf" x={X.wolf} y={-180} facesLeft scale={1.7}>
      {/* His words keep clear of 王 and of the offer of a tip. */}
      <Speech side="right" cornered offset={{ x: -24, y: 250 }} />
      <Retort line={'放肆！\n别戳本王！'} />
      <FirstWord line="谁敢挑战本王？" />
    </Figure>

    <node name="CC_nodeMaoArea" x={X.cat} y={-90} width={130} height={240} />
    <node name="CC_nodeGouArea" x={X.dog} y={-90} width={130} height={240}>
      <Retort line="狗王？笑掉大牙" by={ref('CC_nodeLang')} />
    </node>
    <node name="CC_nodeQiangArea" x={X.gun} y={-90} width={160} height={240}>
      <Retort line="枪王？那是玩具" by={ref('CC_nodeLang')} />
    </node>
    <Strokes
      name="CC_nodeWordWang"
      picture="2d/map5007/wang"
      x={X.wolf}
      y={22}
      width={90}
      height={92}
    >
      <Drawing picture="2d/game/effect/spark" x={44} y={40}>
        <Lively breathe={0.25} period={1} />
      </Drawing>
    </Strokes>
    <node name="card" x={X.gun} y={-51} width={860} />
  </WordPage>
);
