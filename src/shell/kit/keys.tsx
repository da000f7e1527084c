import { Label, Layout, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { DEEP_BLUE, edges, INK, WHITE } from './pieces';

/** A key of a keypad, with a caption or a picture of `2d/ui/common`. Its view listens to it. */
export function Key({
  name,
  text,
  picture,
  size = 84,
  height = size,
  look = 'Blue',
  ...place
}: {
  name: string;
  text?: string;
  picture?: string;
  size?: number;
  height?: number;
  look?: 'Blue' | 'Yellow';
  x?: number;
  y?: number;
}) {
  return (
    <node name={name} {...place} width={size} height={height}>
      <Sprite path={`2d/ui/common/button${look}`} type="sliced" insets={edges(28)} />
      <ScleableButton />
      <node y={4} color={look === 'Blue' ? WHITE : INK}>
        {picture ? (
          <Sprite path={`2d/ui/common/${picture}`} />
        ) : (
          <Label text={text} fontSize={size * 0.5} />
        )}
      </node>
    </node>
  );
}

/** The row of entered numbers: one place, which its view copies. */
export function Slots({ y, size = 76 }: { y: number; size?: number }) {
  return (
    <node name="CC_nodeLayout" y={y} width={480} height={size}>
      <Layout gapX={14} align="center" />
      <node name="CC_nodeItem" width={size} height={size}>
        <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
        <node name="label" color={DEEP_BLUE}>
          <Label fontSize={size * 0.6} />
        </node>
      </node>
    </node>
  );
}
