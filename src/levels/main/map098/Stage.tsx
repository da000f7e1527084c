import { BoxCollider, color, RigidBody } from '@/engine';
import { Figure, FlipBook, GROUND_Y, Lively, OnBone, Picture, Retort } from '@/level/kit';

const FLOOR_Y = 10;
const TRUSS_Y = 165;
const DRESSES = ['#7fe3ff', '#fff37a', '#ffffff', '#7dffb0', '#ffa25e'];
/** Pixels over which the fans spread: too many for a jump. */
export const CROWD_SPAN = 400;
/** Share of its height that the raised curtain shows. */
export const CURTAIN_UP = 0.12;

const Idol = ({ index }: { index: number }) => (
  <Figure
    name={`CC_nodeRoleGirl${index + 1}`}
    who="girl"
    animation="dance"
    x={(index - 2) * 88}
    y={FLOOR_Y}
  >
    <Retort line="这裙子谁穿谁红！" />
    <node name="cloth" width={84} height={90} anchorY={0}>
      <OnBone bone="hang01" />
      <Picture path="2d/map098/dress" y={24} color={color(DRESSES[index])} />
      <Picture path="2d/game/effect/spark" x={-30} y={28} scale={0.6}>
        <Lively breathe={0.4} period={0.7} />
      </Picture>
    </node>
  </Figure>
);

/** The stage with its idols and its crowd, which go wherever it is dragged. */
export const Stage = () => (
  <node name="CC_nodeStage" width={500} height={2 * TRUSS_Y}>
    <Picture path="2d/map098/stage" y={GROUND_Y} anchorY={0} />
    <node y={TRUSS_Y - 85}>
      <FlipBook every={0.5} />
      <Picture name="CC_nodeLight1" path="2d/map098/lights" color={color('#fff37a')} />
      <Picture name="CC_nodeLight2" path="2d/map098/lights" color={color('#7fe3ff')} />
    </node>
    <node name="CC_nodeIdols">
      {DRESSES.map((_, index) => (
        <Idol index={index} />
      ))}
    </node>
    <node name="CC_nodeFloor" y={FLOOR_Y} width={500} height={20} anchorY={1} active={false}>
      <RigidBody type="static" />
      <BoxCollider />
    </node>
    <node name="CC_nodeAudiences" />
    <node name="CC_nodeAudienceArea" y={GROUND_Y} width={CROWD_SPAN + 20} height={90} anchorY={0} />
  </node>
);

/** In front of whoever is on the stage. */
export const Curtain = () => (
  <node name="CC_nodeFront" y={TRUSS_Y}>
    <Picture
      name="CC_nodeLianzi"
      path="2d/map098/curtain"
      y={-15}
      anchorY={1}
      scaleY={CURTAIN_UP}
    />
    <Picture path="2d/map098/truss" />
  </node>
);
