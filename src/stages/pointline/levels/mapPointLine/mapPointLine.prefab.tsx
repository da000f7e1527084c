/*
 * Builds the screen on which every drawn map is played. The board starts without balls:
 * mapPointLine clones the hidden templates into the points node once the stage's data is there.
 * Nodes whose names begin with CC_ are the ones the level class reaches through its bound fields,
 * so a name has to change in both places. Texts such as the pass rate only hold the place until
 * the level fills them in.
 */
import { color, Label, ref, Sprite } from '@/engine';
import { VideoMark } from '@/level/dialogs/tipPieces';
import { CardView, Retort } from '@/level/kit/speech';
import { Picture } from '@/level/kit/things/Picture';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { PopIn } from '@/shell/kit/PopIn';
import { DEEP_BLUE, edges, INK, TextButton } from '@/shell/kit/pieces';
import {
  Halo,
  NoScissors,
  Onlooker,
  PICTURES,
  PinBoard,
  Room,
} from '@/stages/pointline/kit/YarnRoom';
import { Opinion } from './mapPointLine.aside';

/** The middle of the maps' places, which reach 302 px to either side of it and 184 px up and down. */
const MIDDLE = { x: 69, y: -35 };

/**
 * These stay inactive themselves. The level copies the ball, the lock and the cross, and switches
 * on the copies only.
 */
const Templates = () => (
  <>
    <node name="CC_nodePointTemp" active={false}>
      <Picture path={`${PICTURES}/yarn_red`} />
    </node>
    <Picture name="CC_nodeLock" path="2d/ui/common/lock" active={false} width={44} height={50} />
    <Picture name="CC_nodeNo" path="2d/ui/common/cross" active={false} />
    <Halo />
  </>
);

const PassRate = () => (
  <node x={-436} y={120} width={128} height={96}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <LeavesAtWin />
    <AnswersTry />
    <Retort line={'再多你一个，\n就涨了'} by={ref('CC_nodeRole')} />
    <node y={20} color={DEEP_BLUE}>
      <Label text="通关率" fontSize={24} />
    </node>
    <node name="CC_labelRote" y={-18} color={color('#f0524f')}>
      <Label text="0.4%" fontSize={29} />
    </node>
  </node>
);

/**
 * Shared by both buttons, which differ in height only: at -120 and -206 their middles are 86
 * apart, which leaves a gap of 18.
 */
const BUTTON = { x: 436, width: 134, height: 68, fontSize: 26 };

/**
 * Balls keep the coordinates of the data files, so their parent is shifted by the maps' middle: a
 * ball at (69, -35) comes to lie at (0, 2) on the board.
 */
export const mapPointLine = (
  <node name="mapPointLine">
    <Room />
    <Opinion />
    <PinBoard y={-38} width={724} height={480}>
      <NoScissors />
      <node x={-MIDDLE.x} y={2 - MIDDLE.y}>
        <node name="CC_nodePoints" />
        <node name="CC_nodeLineLayer" />
      </node>
    </PinBoard>
    <Templates />
    <PassRate />
    <Onlooker x={-436} />
    {/* The cat, and beside her the board with the figure that she speaks of. */}
    <CardView at={ref('cat')} above={-62} width={700} />
    <node name="CC_nodeTipParent" x={-20} y={242} width={590} height={50}>
      <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
      <PopIn />
      <LeavesAtWin />
      <node name="CC_labelTip" width={560} height={40} color={INK}>
        <Label fontSize={25} overflow="shrink" />
      </node>
    </node>
    <TextButton name="CC_buttonSubDif" text="降低难度" y={-120} {...BUTTON}>
      <LeavesAtWin />
    </TextButton>
    <TextButton name="CC_buttonJumpLvl" text="跳关" look="Yellow" y={-206} {...BUTTON}>
      <VideoMark name="CC_spriteAdIcon" x={46} />
      <LeavesAtWin />
    </TextButton>
  </node>
);
