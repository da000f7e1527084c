/*
 * Lays out the wood with its five hiders, the cage that collects them and the things that cover
 * them. Later siblings are drawn over earlier ones, and the level leans on that: the word and the
 * grass come after the hiders they conceal. The nodes named CC_ are those that the level's script
 * binds, and the script, not the layout, decides when a hider can be caught.
 */
import { BoxCollider, Label, RigidBody, ref, ScreenFixed, Sprite } from '@/engine';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import {
  CameraFollow,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Lively,
  Picture,
  Plant,
  RideWithCamera,
  ScriptDoor,
  Sign,
  Title,
  Walls,
} from '@/level/kit';
import { HudButton, HudLabel } from '@/level/kit/hud';
import { DEEP_BLUE, edges, INK } from '@/shell/kit/pieces';
import { Hider } from './Hider';
import { TheSixth } from './map101.aside';

/**
 * Shared by the false door and the second hider, so that he turns up right in front of it.
 */
const DOOR_X = -280;
const GRASS_X = 900;
/** The left end of the title's last word, on which it turns. */
const WORD = { x: 84, y: 140, width: 200 };
/**
 * With the word running from 84 to 284, this is 234, well under its right half.
 */
const NICHE_X = WORD.x + 150;
/**
 * The walls stand here, while the ground runs on for another 500 pixels, to 1652.
 */
const END = 1152;
/** Let go of from this height on, the cage shakes the ground. */
const QUAKE_FROM = GROUND_Y + 80;

/**
 * Without a y he stands on the ground. The fields not named in Little, x and active, go straight
 * to his node.
 */
interface HiderProps {
  number: number;
  x?: number;
  y?: number;
  animation?: string;
  active?: boolean;
}

/** He is touched a little beyond his picture: there isn't much of him. */
const Little = ({ number, y = GROUND_Y, animation, ...at }: HiderProps) => (
  <node name={`CC_nodeMonster${number}`} y={y} {...at} width={76} height={92} anchorY={0.3}>
    <Hider cage={ref('CC_nodeCage')} />
    <Figure name="nodeSpine" who="quibbet" y={0} scale={0.62} animation={animation} facesLeft />
  </node>
);

/**
 * The node is anchored at its foot, so its y is the height of its floor. The caught are drawn
 * between the back and the front picture. Keep "inside" empty here: a hider takes his place by the
 * number of children already in it, and there are only five places.
 */
const Cage = ({ x }: { x: number }) => (
  <node name="CC_nodeCage" x={x} y={GROUND_Y} width={200} height={150} anchorY={0}>
    <RigidBody fixedRotation allowSleep={false} />
    <BoxCollider friction={1} />
    <LetHeroPass />
    <GameBoxFall bOnlyFall limitHeight={QUAKE_FROM} />
    <Picture path="2d/map101/cageBack" y={73} />
    <node name="inside" />
    <Picture path="2d/map101/cage" y={73} />
    <node name="CC_labelCount" y={84} color={INK}>
      <Label text="0/5" fontSize={26} />
    </node>
  </node>
);

/**
 * The first hider stands apart from the other four, after the cage, and has no place of his own:
 * he starts inactive and the script seats him on the level label.
 */
export const map101 = (
  <Level name="map101" place="forest" open entry={false} cat={false}>
    <CameraFollow max={640} />
    <Walls end={END} />
    <Plant kind="mushroom" x={-400} retort={'我是蘑菇，\n不算数'} />
    <Plant kind="treeBig" x={660} retort={'我身上没有，\n不信你摇'} />
    <Plant kind="fir" x={1080} retort={'扎手吧？\n谁敢藏我这儿'} />
    <Sign x={440} look="signRight" />
    <Title text="找到5个藏起来的" x={-120} y={WORD.y} />
    <Ground to={END + 500} />
    {[420, 606, 792].map((x) => (
      <Picture path="2d/map101/tracks" x={x} y={GROUND_Y - 12} />
    ))}
    <ScriptDoor name="CC_nodeDoorFalse" x={DOOR_X} />
    <Picture name="CC_nodeMask" path="2d/map101/niche" x={NICHE_X} y={WORD.y + 2} active={false} />
    <node name="CC_nodeMonsterParent">
      <Little number={2} x={DOOR_X} active={false} />
      <Little number={3} x={GRASS_X} />
      <Little number={4} x={NICHE_X} y={WORD.y - 14} />
      <Little number={5} x={10} y={262} animation="zhuaqiqiu" />
    </node>
    <node name="CC_nodeLabel" {...WORD} height={70} anchorX={0}>
      <Sprite path="2d/ui/common/plateYellow" type="sliced" insets={edges(22)} />
      <node x={WORD.width / 2} y={2} color={DEEP_BLUE}>
        <Label text="Quibby" fontSize={48} />
      </node>
    </node>
    <node name="CC_nodeGrass" x={GRASS_X} y={GROUND_Y - 4} width={150} height={90} anchorY={0}>
      <Picture path="2d/map101/grass" anchorY={0}>
        <Lively sway={3} period={0.7} />
      </Picture>
    </node>
    <Cage x={250} />
    <Little number={1} active={false} />
    <HudLabel>
      <RideWithCamera />
    </HudLabel>
    {(['Tip', 'Restart', 'Stop'] as const).map((kind) => (
      <HudButton kind={kind}>
        <ScreenFixed />
      </HudButton>
    ))}
    <Hero x={-150} />
    <TheSixth />
    <CardView at={ref('CC_nodeCage')} />
  </Level>
);
