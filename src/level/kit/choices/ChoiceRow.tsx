import { Label, type PrefabChild, ScreenFixed, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { edges, INK } from '@/shell/kit/pieces';
import { Choices } from './Choices';

interface ChoiceRowProps {
  x?: number;
  /** Where it stands while it is shown. */
  y?: number;
  /** From below it takes the pads' place on the screen; from above it drops into the level. */
  from?: Choices['from'];
  pads?: Choices['pads'];
  children?: PrefabChild;
}

/** Buttons to choose from, out of sight until the level shows them: `nodeButtons = bind(Choices)`. */
export const ChoiceRow = ({
  from = 'below',
  pads = from === 'below' ? 'return' : 'stay',
  x,
  y = from === 'below' ? -210 : 90,
  children,
}: ChoiceRowProps) => (
  <node name="CC_nodeButtons" x={x} y={y} zIndex={from === 'below' ? 900 : 0}>
    {from === 'below' && <ScreenFixed />}
    <Choices from={from} pads={pads} />
    {children}
  </node>
);

interface ChoiceProps {
  name?: string;
  x: number;
  /** Path of a square picture; under it stands the text. Either may be missing. */
  picture?: string;
  text?: string;
  width?: number;
  height?: number;
  children?: PrefabChild;
}

/** One button of a `ChoiceRow`. */
export const Choice = ({
  picture,
  text,
  width = 130,
  height = 120,
  children,
  ...at
}: ChoiceProps) => {
  const side = height - (text ? 52 : 30);
  return (
    <node {...at} width={width} height={height}>
      <Sprite path="2d/ui/common/buttonWhite" type="sliced" insets={edges(28)} />
      <ScleableButton />
      {!!picture && (
        <node y={text ? 18 : 3} width={side} height={side}>
          <Sprite path={picture} sizeMode="custom" />
        </node>
      )}
      {!!text && (
        <node
          y={picture || children ? 28 - height / 2 : 3}
          width={width - 16}
          height={34}
          color={INK}
        >
          <Label text={text} fontSize={26} overflow="shrink" />
        </node>
      )}
      {children}
    </node>
  );
};
