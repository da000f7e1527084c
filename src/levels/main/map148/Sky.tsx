import { ref, Sprite } from '@/engine';
import { AnswersTry, Figure, GROUND_Y, Lively, Picture, Retort } from '@/level/kit';

const MOON = { x: 90, y: 82 };
/** Of the black figure's feet while he waits, and up from there to where he holds the rope. */
const LURKING = 180;
const HANDS = 86;

const Rope = ({ name, y, height }: { name?: string; y: number; height: number }) => (
  <node name={name} y={y} width={8} height={height} anchorY={0}>
    <Sprite path="2d/game/common/rope" type="tiled" />
  </node>
);

/** The moon, and the two who are after it. The shadow on the ground tells where one of them will come down. */
export const Sky = () => (
  <>
    <Figure name="CC_nodeUFO" who="ufo" x={300} y={80} scale={0.6}>
      <Retort line="哔——我们只是路过" />
    </Figure>
    <Picture name="CC_nodeMoon" path="2d/game/moon/fullMoon" {...MOON} scale={0.8}>
      <AnswersTry />
      <Retort line={'这么圆的月亮，\n可别让人偷了'} by={ref('CC_nodeRole')} />
    </Picture>
    <Picture name="shadow" path="2d/map148/shadow" x={MOON.x} y={GROUND_Y - 5}>
      <AnswersTry />
      <Retort line={'谁的影子？\n上面有人？'} by={ref('CC_nodeRole')} />
      <Lively breathe={0.05} />
    </Picture>
    <node name="CC_nodeShenZi" x={MOON.x} y={LURKING}>
      <Rope name="two" y={HANDS - 20} height={60} />
      <Rope y={HANDS + 40} height={400} />
      <node name="CC_nodeShenZiBox" y={HANDS} width={70} height={200} anchorY={0} />
    </node>
    <Figure
      name="CC_nodeRoleBlack"
      who="blackFigure"
      x={MOON.x}
      y={LURKING}
      animation="onRope"
      facesLeft
    >
      <Picture name="CC_nodeYun" path="2d/game/bg/cloudDark" y={-12} scale={0.9} />
    </Figure>
  </>
);
