import { type BlendMode, Component, color, ScreenFixed, Sprite } from '@/engine';
import { AnswersTry, Drift, FillsFrame, Lively, Picture } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { edges } from '@/shell/kit/pieces';

/** Above backdrops and the tiles of endless ground, below clouds and pits. */
const BEHIND = -92;
/** Above the level and its darkness, below bubbles and buttons. */
const IN_FRONT = 45;

/** x, y and size of the splinters that hang in the air, clear of titles and buttons. */
const SHARDS = [
  [-590, 90, 0.9],
  [-455, 110, 0.6],
  [-250, 245, 0.5],
  [190, 250, 0.7],
  [470, 130, 0.8],
  [585, 20, 0.55],
];

/** Keeps its node as large as the screen. */
class ScreenSized extends Component {
  override update(): void {
    this.node.setContentSize(mgrDirector.fullWidth, mgrDirector.fullHeight);
  }
}

const Dye = ({ paint, blend }: { paint: string; blend: BlendMode }) => (
  <node width={4000} height={4000} color={color(paint)}>
    <Sprite path="2d/ui/common/singleColor" blend={blend} />
  </node>
);

/** The mirror itself: it dyes whatever backdrop lies behind it, glints, and has a silver frame. A `dark` one leaves the night its depth. */
export const Glass = ({ dark = false }) => (
  <>
    <node name="CC_nodeGlass" zIndex={BEHIND}>
      <ScreenFixed />
      <Dye paint="#d9b0ff" blend="multiply" />
      <Dye paint={dark ? '#26083c' : '#480c84'} blend="screen" />
      <node>
        <FillsFrame />
        {[-420, 700].map((x) => (
          <Picture path="2d/game/mirror/glint" x={x} width={620} height={800}>
            <Drift speed={16} />
          </Picture>
        ))}
      </node>
      {SHARDS.map(([x, y, scale]) => (
        <Picture path="2d/game/mirror/shard" x={x} y={y} scale={scale} angle={x / 9}>
          <Lively bob={6} sway={10} period={5} />
          <AnswersTry />
        </Picture>
      ))}
    </node>
    <node name="CC_nodeGlassFrame" zIndex={IN_FRONT} width={1024} height={576}>
      <ScreenFixed />
      <ScreenSized />
      <Sprite path="2d/game/mirror/frame" type="sliced" insets={edges(56)} />
    </node>
  </>
);
