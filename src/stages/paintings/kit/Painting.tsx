import { Label, type PrefabChild, ProgressBar, ref, Sprite } from '@/engine';
import { GameModel } from '@/framework';
import { Lively, Picture, SpeechFrame } from '@/level/kit';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { edges } from '@/shell/kit/pieces';
import { Chatty } from './Chatty';
import { Clouds } from './Clouds';
import { GameTaskTarget } from './GameTaskTarget';
import { PropPanel, RiddlePanel, ThingPanel } from './panels';
import { type Patch, propName, type Secrets, type Talker } from './Secrets';

const WIDTH = 1800;
const HEIGHT = 1080;
const FRAME = 36;
/** One speaks at a time, within it. */
const SCREEN = { width: 1024, height: 576 };
/** What is to be hit is at least as wide and as high: 7 mm on a phone. */
const FINGER = 50;

interface PaintingProps extends Secrets {
  /** Of the level, and of the folder with its pictures. */
  name: string;
  title: string;
  frame: 'Silk' | 'Gold';
}

/** The whole scene of a level: the painting on its wall, and a panel for each mode. */
export function Painting({ name, title, frame, ...secrets }: PaintingProps) {
  const { things, riddles, places, extras, actors } = secrets;
  const folder = `2d/${name}`;
  return (
    <node name={name}>
      <node name="hall" {...SCREEN}>
        <SpeechFrame />
        <node name="CC_nodeWall" width={4032} height={4032}>
          <Sprite path="2d/game/paintings/wallpaper" type="tiled" />
        </node>
        <node name="CC_nodePicture" width={WIDTH} height={HEIGHT}>
          <node width={WIDTH + 2 * FRAME} height={HEIGHT + 2 * FRAME}>
            <Sprite path={`2d/game/paintings/frame${frame}`} type="sliced" insets={edges(40)} />
          </node>
          <Picture name="canvas" path={`${folder}/painting`} />
          {actors}
          {extras.map((extra) => (
            <Painted {...extra} />
          ))}
          {things.map((thing, i) => (
            <Target {...thing} index={i} mode={GameModel.EASY} />
          ))}
          {riddles.map((riddle, i) => (
            <Target {...riddle} index={i} mode={GameModel.ORDINARY} />
          ))}
          {places.map(({ wish, ...place }, i) => (
            <Target
              {...place}
              name={propName(i)}
              says={wish}
              index={i}
              mode={GameModel.DIFFICULTY}
            />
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

/** The two pictures of a place, `…Before` and `…After`. */
export const BeforeAndAfter = ({ picture }: { picture: string }) => (
  <>
    <Picture path={`${picture}Before`} />
    <Picture path={`${picture}After`} active={false} />
  </>
);

export const spanOf = ([x, y, width, height]: Patch) => ({
  x: x - WIDTH / 2,
  y: HEIGHT / 2 - y,
  width,
  height,
});

const forFingers = ([x, y, width, height]: Patch): Patch => [
  x,
  y,
  Math.max(width, FINGER),
  Math.max(height, FINGER),
];

interface PaintedProps extends Talker {
  thanks?: string;
  children?: PrefabChild;
}

const Painted = ({ name, at, says, thanks, parts, children }: PaintedProps) => (
  <node name={name} {...spanOf(at)}>
    {children}
    <Chatty canvas={ref('canvas')} says={says} thanks={thanks} />
    {parts}
  </node>
);

const Target = ({ index, mode, ...talker }: PaintedProps & { index: number; mode: GameModel }) => (
  <Painted {...talker} at={forFingers(talker.at)}>
    <GameTaskTarget
      taskId={index + 1}
      gameModel={mode}
      findedEff={ref('CC_nodeCircle')}
      tipEff={ref('CC_nodeTipEff')}
    />
  </Painted>
);

/** Templates of what is put on the painting: at a miss, at a find and for a tip. */
const Marks = () => (
  <>
    <Picture name="CC_nodeNo" path="2d/game/paintings/cross" active={false} />
    <node name="CC_nodeCircle" active={false}>
      <LeavesAtWin />
      <Sprite path="2d/game/common/foundRing" type="filled" fillType="radial" fillStart={0.25} />
      <ProgressBar />
    </node>
    <node name="CC_nodeTipEff" active={false}>
      <Picture path="2d/ui/common/ring" width={124} height={124}>
        <Lively breathe={0.08} period={0.8} />
      </Picture>
      <Picture path="2d/ui/common/arrow" y={100}>
        <Lively bob={10} period={0.8} />
      </Picture>
    </node>
  </>
);
