import { Label, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { Card, edges, INK, TextButton } from '@/shell/kit/pieces';

interface LessonProps {
  x: number;
  text: string;
  figure: string;
  movement: string;
  scale: number;
  children?: PrefabChild;
}

/** One thing to learn: who does it, and with which pads. */
const Lesson = ({ x, text, figure, movement, scale, children }: LessonProps) => (
  <node x={x} y={28} width={196} height={252}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node y={-8} scale={scale}>
      <Skeleton path={`skeleton/${figure}`} animation={movement} />
    </node>
    <node y={-40} color={INK}>
      <Label text={text} fontSize={26} />
    </node>
    {children}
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

export const vGuideDialog = (
  <node name="vGuideDialog">
    <Card title="怎么玩" width={680} height={430}>
      <Lesson x={-212} text="左右走" figure="quibbet" movement="walk" scale={1}>
        <Pad x={-36} picture="iconLeft" />
        <Pad x={36} picture="iconRight" />
      </Lesson>
      <Lesson x={0} text="跳起来" figure="quibbet" movement="jump" scale={1}>
        <Pad picture="iconUp" />
      </Lesson>
      <Lesson x={212} text="进门过关" figure="men" movement="idle" scale={0.72}>
        <node y={-90}>
          <Sprite path="2d/ui/common/star" />
        </node>
      </Lesson>
      <TextButton name="CC_buttonClose" y={-158} text="知道了" />
    </Card>
  </node>
);
