import { Label, type NodeProps, type PrefabChild, ProgressBar, ref, Sprite } from '@/engine';
import { GameModel } from '@/framework';
import { Lively } from '@/level/kit';
import { edges } from '@/shell/kit/pieces';
import { Chatty } from './Chatty';
import { Clouds } from './Clouds';
import { GameTaskTarget } from './GameTaskTarget';
import { PropPanel, RiddlePanel, ThingPanel } from './panels';
import { type Patch, propName, type Secrets } from './Secrets';

const WIDTH = 1800;
const HEIGHT = 1080;
const FRAME = 36;

/** As many as the fullest painting has passers-by: nobody says what another has said. */
const SMALL_TALK = [
  '不是我，\n我是路人',
  '我也在找呢',
  '看我干嘛？',
  '认错人啦',
  '我是来凑数的',
  '往前走，\n再看看',
  '嗯？\n我没躲啊',
  '痒！\n别戳肚子',
  '等人呢，\n等了八百年',
  '今天人真多，\n包括我',
  '画师说，\n我站着就行',
  '我出来散步，\n迷路了',
  '别出声，\n我在装雕像',
  '借过借过，\n我赶着发呆',
  '早饭吃了吗？\n我吃了两顿',
  '你的手指\n好大呀！',
  '钱花光了，\n看看不要钱',
  '我只负责热闹',
  '我昨天\n还不在这儿',
  '谁踩我脚了？',
  '笑了一天，\n脸都酸了',
  '我妈喊我\n回家吃饭',
  '我有名字的，\n就是没人问',
  '请排队，\n一个一个戳',
  '天气不错，\n颜料也干了',
  '嘘，我在\n偷听他们聊天',
  '我在减肥，\n别提吃的',
  '你猜我\n会不会动？',
  '画里没有厕所，\n急！',
  '我这身衣服\n是画上去的',
  '我站这儿，\n是为了好看',
  '再戳，\n我就再蹦一下',
  '我的脚\n画小了',
  '我是左撇子，\n看得出来吗',
  '刚买的鞋，\n舍不得走路',
  '今天第三个\n戳我的了',
];

interface PaintingProps extends Secrets {
  /** Of the level, and of the folder with its pictures. */
  name: string;
  title: string;
  frame: 'Silk' | 'Gold';
}

/** The whole scene of a level: the painting on its wall, and a panel for each mode. */
export function Painting({ name, title, frame, ...secrets }: PaintingProps) {
  const { things, riddles, places, crowd = [], extras, actors } = secrets;
  const folder = `2d/${name}`;
  return (
    <node name={name}>
      <node name="hall">
        <node name="CC_nodeWall" width={4032} height={4032}>
          <Sprite path="2d/game/paintings/wallpaper" type="tiled" />
        </node>
        <node name="CC_nodePicture" width={WIDTH} height={HEIGHT}>
          <node width={WIDTH + 2 * FRAME} height={HEIGHT + 2 * FRAME}>
            <Sprite path={`2d/game/paintings/frame${frame}`} type="sliced" insets={edges(40)} />
          </node>
          <Part name="canvas" picture={`${folder}/painting`} />
          {actors}
          {passersBy(crowd).map((patch, i) => (
            <node name="passerBy" {...spanOf(patch)}>
              <Word says={SMALL_TALK[i % SMALL_TALK.length]} />
            </node>
          ))}
          {extras.map(({ at, more = [], says, name = 'extra', parts }) =>
            [at, ...more].map((patch) => (
              <node name={name} {...spanOf(patch)}>
                <Word says={says} />
                {parts}
              </node>
            )),
          )}
          {things.map(({ at, says, parts }, i) => (
            <Target name={`thing${i + 1}`} at={at} index={i} mode={GameModel.EASY}>
              <Word says={says} />
              {parts}
            </Target>
          ))}
          {riddles.map(({ at, says, parts }, i) => (
            <Target name={`answer${i + 1}`} at={at} index={i} mode={GameModel.ORDINARY}>
              <Word says={says} />
              {parts}
            </Target>
          ))}
          {places.map(({ at, parts, wish, thanks }, i) => (
            <Target name={propName(i)} at={at} index={i} mode={GameModel.DIFFICULTY}>
              <Word says={wish} thanks={thanks} />
              {parts}
            </Target>
          ))}
        </node>
      </node>
      <Clouds />
      <ThingPanel folder={folder} count={things.length} />
      <RiddlePanel riddles={riddles.map(({ text }) => text)} />
      <PropPanel folder={folder} count={places.length} />
      <Marks />
      <node name="CC_labelTip" active={false}>
        <Label text={title} />
      </node>
    </node>
  );
}

/** A picture that lies on the painting. */
export const Part = ({ picture, children, ...place }: NodeProps & { picture: string }) => (
  <node {...place}>
    <Sprite path={picture} />
    {children}
  </node>
);

/** The two pictures of a place, `…Before` and `…After`. */
export const BeforeAndAfter = ({ picture }: { picture: string }) => (
  <>
    <Part picture={`${picture}Before`} />
    <Part picture={`${picture}After`} active={false} />
  </>
);

const passersBy = (places: number[]): Patch[] =>
  Array.from({ length: places.length / 2 }, (_, i) => [places[2 * i], places[2 * i + 1], 70, 90]);

export const spanOf = ([x, y, width, height]: Patch) => ({
  x: x - WIDTH / 2,
  y: HEIGHT / 2 - y,
  width,
  height,
});

/** The joke of whoever it is put on. */
export const Word = (words: { says: string; thanks?: string }) => (
  <Chatty canvas={ref('canvas')} {...words} />
);

interface TargetProps {
  name: string;
  at: Patch;
  index: number;
  mode: GameModel;
  children?: PrefabChild;
}

const Target = ({ name, at, index, mode, children }: TargetProps) => (
  <node name={name} {...spanOf(at)}>
    <GameTaskTarget
      taskId={index + 1}
      gameModel={mode}
      findedEff={ref('CC_nodeCircle')}
      tipEff={ref('CC_nodeTipEff')}
    />
    {children}
  </node>
);

/** Templates of what is put on the painting: at a miss, at a find and for a tip. */
const Marks = () => (
  <>
    <Part name="CC_nodeNo" picture="2d/game/paintings/cross" active={false} />
    <node name="CC_nodeCircle" active={false}>
      <Sprite path="2d/game/common/foundRing" type="filled" fillType="radial" fillStart={0.25} />
      <ProgressBar />
    </node>
    <node name="CC_nodeTipEff" active={false}>
      <Part picture="2d/ui/common/ring" width={124} height={124}>
        <Lively breathe={0.08} period={0.8} />
      </Part>
      <Part picture="2d/ui/common/arrow" y={100}>
        <Lively bob={10} period={0.8} />
      </Part>
    </node>
  </>
);
