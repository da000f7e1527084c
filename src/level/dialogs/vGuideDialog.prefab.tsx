import { Animation, AnimationClip, Label, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { Card, edges, INK, TextButton } from '@/shell/kit/pieces';

/** From one lesson to the next, in pixels. */
const PITCH = 176;

interface LessonProps {
  /** -2 to 2, from the left. */
  place: number;
  text: string;
  children: PrefabChild;
}

/** One thing to learn: what happens above its name, and how it is done below. */
const Lesson = ({ place, text, children }: LessonProps) => (
  <node x={place * PITCH} y={28} width={PITCH - 12} height={252}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node y={-40} color={INK}>
      <Label text={text} fontSize={26} />
    </node>
    {children}
  </node>
);

const Actor = ({ figure = 'quibbet', movement = 'idle', scale = 1 }) => (
  <node y={-8} scale={scale}>
    <Skeleton path={`skeleton/${figure}`} animation={movement} />
  </node>
);

const Pad = ({ x = 0, picture }: { x?: number; picture: string }) => (
  <node x={x} y={-90} width={60} height={60}>
    <Sprite path="2d/ui/common/plateBlue" type="sliced" insets={edges(22)} />
    <node>
      <Sprite path={`2d/ui/common/${picture}`} />
    </node>
  </node>
);

const Remark = ({ text }: { text: string }) => (
  <node y={-90} color={INK} opacity={170}>
    <Label text={text} fontSize={19} lineHeight={24} />
  </node>
);

const TAP = new AnimationClip('tap', {
  wrap: 'loop',
  duration: 1.2,
  tracks: {
    hand: {
      scale: [
        [0.2, 1],
        [0.35, 0.78],
        [0.55, 1],
      ],
    },
    thing: {
      scale: [
        [0.3, 1],
        [0.4, 1.25],
        [0.6, 1],
      ],
    },
  },
});

const DRAG = new AnimationClip('drag', {
  wrap: 'pingPong',
  duration: 1.3,
  tracks: {
    '': {
      x: [
        [0.2, -36],
        [1.1, 24],
      ],
      y: [
        [0.2, 40],
        [1.1, 76],
      ],
    },
  },
});

/** A finger on a thing of the levels. */
const Handled = ({ picture, clip }: { picture: string; clip: AnimationClip }) => (
  <node y={64}>
    <Animation defaultClip={clip} playOnLoad />
    <node name="thing">
      <Sprite path={`2d/game/common/${picture}`} />
    </node>
    <node name="hand" anchorX={0.15} anchorY={0.95} width={50} height={56}>
      <Sprite path="2d/ui/common/hand" />
    </node>
  </node>
);

export const vGuideDialog = (
  <node name="vGuideDialog">
    <Card title="怎么玩" width={940} height={430}>
      <Lesson place={-2} text="左右走">
        <Actor movement="walk" />
        <Pad x={-36} picture="iconLeft" />
        <Pad x={36} picture="iconRight" />
      </Lesson>
      <Lesson place={-1} text="跳起来">
        <Actor movement="jump" />
        <Pad picture="iconUp" />
      </Lesson>
      <Lesson place={0} text="点一点">
        <Handled picture="balloonRed" clip={TAP} />
        <Remark text={'看着可疑的\n都点点看'} />
      </Lesson>
      <Lesson place={1} text="拖一拖">
        <Handled picture="crateSmall" clip={DRAG} />
        <Remark text={'有些东西\n按住能拖走'} />
      </Lesson>
      <Lesson place={2} text="进门过关">
        <Actor figure="men" scale={0.72} />
        <node y={-90}>
          <Sprite path="2d/ui/common/star" />
        </node>
      </Lesson>
      <TextButton name="CC_buttonClose" y={-158} text="知道了" />
    </Card>
  </node>
);
