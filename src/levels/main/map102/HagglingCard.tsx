/*
 * Builds the buyer's card that Haggling drives: the stone under its dirt, the buyer with his
 * bubble, the price and two buttons. Haggling looks its parts up by name, so the names must agree,
 * and it overwrites the texts given here whenever the card opens.
 */
import { color, Label, ScreenFixed, Sprite } from '@/engine';
import { AnswersTry, BubblePanel, Figure, Picture } from '@/level/kit';
import { edges, INK, TextButton } from '@/shell/kit/pieces';
import { DIRT_LAYERS, Haggling } from './Haggling';

/**
 * Reversed, so that layer 3 is drawn first and layer 1 ends on top, being the first to be cleaned
 * off. The two pictures of a layer are alternatives.
 */
const Find = () => (
  <node x={-190} y={50} width={180} height={180}>
    <AnswersTry />
    <Picture name="spriteItem" path="2d/ui/map4/f159" />
    {[...DIRT_LAYERS].reverse().map((layer) => (
      <node name={`nodeStone${layer}`}>
        <Picture path={`2d/map102/dirt${layer}1`} />
        <Picture path={`2d/map102/dirt${layer}2`} />
      </node>
    ))}
  </node>
);

/**
 * Starts inactive; openDialog shows it.
 */
export const HagglingCard = () => (
  <node name="CC_nodeDialog" y={35} zIndex={700} active={false}>
    <ScreenFixed />
    <Haggling />
    <node name="nodeDialogAll" width={640} height={340}>
      <Sprite path="2d/ui/common/panelCream" type="sliced" insets={edges(36)} />
      <Find />
      <BubblePanel x={105} y={112} width={380} height={68} tail={70}>
        <node name="labelDialog" y={2} width={345} height={40} color={INK}>
          <Label text="100块不能再多了" fontSize={25} overflow="shrink" />
        </node>
      </BubblePanel>
      <Figure name="buyer" who="merchant" x={215} y={-62} scale={1.3} facesLeft />
      <Picture path="2d/game/common/coin" x={-35} />
      <node name="labelPrice" anchorX={0} color={color('#d9731a')}>
        <Label text="000" fontSize={54} />
      </node>
      <TextButton name="CC_buttonClear" text="清理一下" look="Blue" x={-170} y={-108} />
      <TextButton name="CC_buttonSell" text="直接卖出" x={170} y={-108} />
    </node>
  </node>
);
