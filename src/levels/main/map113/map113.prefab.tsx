import { color, Label, ref } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Room } from '@/level/kit/rooms';
import { Dial, DialFace } from '@/level/kit/timing';
import { INK } from '@/shell/kit/pieces';
import { BOARD, ZONES } from './darts';
import { Challenge } from './map113.aside';
import { ThrowLine } from './ThrowLine';

/** A number on the dial, so many degrees to the left. */
const Points = ({ angle, text, size = 21 }: { angle: number; text: string; size?: number }) => (
  <node angle={angle}>
    <node y={122} color={INK}>
      <Label text={text} fontSize={size} />
    </node>
  </node>
);

const Scores = ({ side, who, y }: { side: string; who: string; y: number }) => (
  <node y={y}>
    <Figure who={who} x={-118} y={-21} scale={0.46} />
    <node name={`CC_node${side}Scores`}>
      {[1, 2, 3].map((n) => (
        <node name={`CC_label${side}${n}`} x={n * 52 - 107}>
          <Label text="" fontSize={30} />
        </node>
      ))}
      <node name={`CC_label${side}All`} x={114} color={color('#ffe08a')}>
        <Label text="0" fontSize={36} />
      </node>
    </node>
  </node>
);

export const map113 = (
  <Level name="map113" place="indoor">
    <Room picture="2d/map113/pub" />
    <Title text="飞镖大赛" y={200} />
    <Ground />
    <Picture path="2d/map113/scores" x={-270} y={135}>
      <Scores side="Monster" who="monster" y={26} />
      <Scores side="Role" who="quibbet" y={-26} />
      <AnswersTry />
    </Picture>
    <Picture name="board" path="2d/map113/board" {...BOARD}>
      <AnswersTry />
      <Retort line={'离我这么远，\n谁投得准？'} />
    </Picture>
    <Picture name="CC_nodeWall" path="2d/map113/line" y={GROUND_Y} anchorY={0}>
      <ThrowLine hero={ref('CC_nodeRole')} />
      <AnswersTry />
      <node y={102} color={INK}>
        <Label text="投掷线" fontSize={23} />
      </node>
    </Picture>
    <Figure name="CC_nodeMonster" who="monster" x={-200} facesLeft />
    <Challenge />
    <Hero x={-370} />
    <node name="CC_nodeBulletParent" />
    <Dial>
      <DialFace name="CC_nodeBarNormal" path="2d/map113/dial">
        <Points angle={0} text="9" size={26} />
        {ZONES.slice(1).flatMap(({ to, score }) =>
          [to - 4, 4 - to].map((angle) => <Points angle={angle} text={String(score)} />),
        )}
      </DialFace>
      <DialFace name="CC_nodeBarGreen" path="2d/map113/dialGreen" active={false}>
        {[-40, -20, 0, 20, 40].map((angle) => (
          <Points angle={angle} text="10" size={24} />
        ))}
      </DialFace>
    </Dial>
    <ActionButton name="CC_buttonShoot" text="投掷" replacesJump />
    <CardView above={90} width={770} />
  </Level>
);
