import { Label, ProgressBar, ref, Sprite } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { Bed, DREAM, DREAMER_X, DreamCloud } from '@/sets/bed';
import { edges, INK } from '@/shell/kit/pieces';

const READING_X = -50;
const GAMING_X = 200;

const EnergyBar = () => (
  <node x={-40} y={-210} zIndex={41}>
    <node width={340} height={52}>
      <Sprite path="2d/ui/common/plateDark" type="sliced" insets={edges(22)} />
      <AnswersTry />
      <Retort line="睡个好觉才能涨" by={ref('CC_nodeRole')} />
    </node>
    <node name="CC_progressBar" x={-162} width={324} height={36} anchorX={0}>
      <Sprite path="2d/ui/common/barFillGreen" type="sliced" insets={edges(9)} />
      <ProgressBar />
    </node>
    <node name="CC_labelProgress">
      <Label text="精力值：0%" fontSize={28} outlineWidth={3} outlineColor={INK} />
    </node>
  </node>
);

const GameCorner = () => (
  <node name="CC_nodeFurniture1" x={GAMING_X} y={GROUND_Y} width={180}>
    <Prop picture="2d/map124/console" y={0} />
    <Picture name="CC_nodeScreen" path="2d/map124/game" y={150} active={false}>
      <Flicker every={0.4} />
    </Picture>
    <Prop picture="2d/map124/stool" y={0} />
    <node name="CC_nodeRolePos1" />
  </node>
);

const ReadingCorner = () => (
  <node name="CC_nodeFurniture2" x={READING_X - 40} y={GROUND_Y} width={200}>
    <Furniture kind="bookcase" x={-60} y={0} />
    <Furniture kind="floorLamp" x={130} y={0}>
      <Retort line="关了灯也睡不着" by={ref('CC_nodeRole')} />
    </Furniture>
    <Prop picture="2d/map124/cushion" x={40} y={0} />
    <node name="CC_nodeRolePos2" x={40} y={12} />
  </node>
);

/** There are no sheep, so others have to stand in. */
const Runner = ({ number, who }: { number: number; who: string }) => (
  <node
    name={`CC_nodeMonster${number}`}
    x={-350}
    width={90}
    height={110}
    anchorY={0}
    active={false}
  >
    <Figure name="nodeSpine" who={who} y={0} />
    <Picture name="wool" path="2d/map124/wool" y={9} />
  </node>
);

export const map124 = (
  <Level name="map124" place="livingRoom" mirrored entry={false} cat={false}>
    <Ground />
    <ReadingCorner />
    <GameCorner />
    <Bed x={DREAMER_X} />
    <Hero x={385} />
    <DreamCloud>
      <Picture path="2d/map124/pasture" />
      <node y={DREAM.ground}>
        <node name="CC_nodeFence" width={90} height={90} anchorY={0.15}>
          <Picture path="2d/map124/fence" anchorY={0} />
        </node>
        <Picture name="CC_nodeFenceBad" path="2d/map124/fenceBad" anchorY={0} opacity={0} />
        <Runner number={1} who="monster" />
        <Runner number={2} who="girl" />
      </node>
    </DreamCloud>
    <node name="CC_nodeBook" width={96} height={84} anchorY={0.1} zIndex={45} active={false}>
      <Picture name="CC_nodeBookSprite" path="2d/map124/book" y={30} />
    </node>
    <node zIndex={41}>
      <Title text="好好睡觉才能精力充沛" x={-14} y={240} />
    </node>
    <EnergyBar />
    <ActionButton name="CC_buttonSeat" text="睡觉" />
    <ActionButton name="CC_buttonShow" icon="2d/map124/iconSheep" text="数羊" hidesOnTap />
    <LastWord
      line={'这本书……\n真催眠……'}
      how={{ at: { x: 30, y: 70 }, toThe: 'right' }}
      by={ref('CC_nodeRole')}
    />
  </Level>
);
