import { Animation, AnimationClip, Label, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { Card, edges, INK, TextButton } from '@/shell/kit/pieces';

/** From one lesson to the next, in pixels. */
const PITCH = 268;

interface LessonProps {
  /** -1 to 1, from the left. */
  place: number;
  text: string;
  children: PrefabChild;
}

/** One thing to learn, told by its picture. */
const Lesson = ({ place, text, children }: LessonProps) => (
  <node x={place * PITCH} y={28} width={PITCH - 16} height={232}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node y={-88} color={INK}>
      <Label text={text} fontSize={30} />
    </node>
    {children}
  </node>
);

const Actor = ({ figure = 'quibbet', movement = 'idle', y = 0, scale = 1 }) => (
  <node y={y} scale={scale}>
    <Skeleton path={`skeleton/${figure}`} animation={movement} />
  </node>
);

const Pad = ({ x, picture }: { x: number; picture: string }) => (
  <node x={x} y={-32} width={60} height={60}>
    <Sprite path="2d/ui/common/plateBlue" type="sliced" insets={edges(22)} />
    <node>
      <Sprite path={`2d/ui/common/${picture}`} />
    </node>
  </node>
);

/** A finger taps the apple, then takes it along. */
const TAP_AND_DRAG = new AnimationClip('tapAndDrag', {
  wrap: 'loop',
  duration: 3.2,
  tracks: {
    '': {
      x: [
        [0.9, -40],
        [1.8, 34],
        [2.4, 34],
        [3.2, -40],
      ],
      y: [
        [0.9, 0],
        [1.8, 46],
        [2.4, 46],
        [3.2, 0],
      ],
    },
    hand: {
      scale: [
        [0.2, 1],
        [0.35, 0.78],
        [0.55, 1],
        [0.75, 0.85],
        [1.9, 0.85],
        [2.1, 1],
      ],
    },
    thing: {
      scale: [
        [0.3, 1],
        [0.4, 1.15],
        [0.6, 1],
      ],
    },
  },
});

export const vGuideDialog = (
  <node name="vGuideDialog">
    <Card title="怎么玩" width={860} height={400}>
      <Lesson place={-1} text="走走跳跳">
        <Actor movement="walk" y={14} scale={0.9} />
        <Pad x={-68} picture="iconLeft" />
        <Pad x={0} picture="iconUp" />
        <Pad x={68} picture="iconRight" />
      </Lesson>
      <Lesson place={0} text="点点拖拖">
        <node x={-40}>
          <Animation defaultClip={TAP_AND_DRAG} playOnLoad />
          <node name="thing">
            <Sprite path="2d/game/common/apple" />
          </node>
          <node name="hand" anchorX={0.15} anchorY={0.95} width={58} height={65}>
            <Sprite path="2d/ui/common/hand" />
          </node>
        </node>
      </Lesson>
      <Lesson place={1} text="进门过关">
        <Actor figure="men" y={-50} scale={0.95} />
      </Lesson>
      <TextButton name="CC_buttonClose" y={-146} text="知道了" />
    </Card>
  </node>
);
