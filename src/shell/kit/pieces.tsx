import { color, Label, type PrefabChild, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

/*
 * What dialogs are made of. `name` is the node's name in the prefab, so `CC_buttonOk` binds it.
 */

export const WHITE = color('#ffffff');
export const INK = color('#2b2340');
export const DEEP_BLUE = color('#3d5a80');

/** Corner of a picture that stretches, the same on all sides. */
export const edges = (size: number) => ({ left: size, right: size, top: size, bottom: size });

interface PieceProps {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  active?: boolean;
  children?: PrefabChild;
}

interface RibbonProps extends PieceProps {
  text?: string;
}

/** Bears a title. The title shrinks where it would run into the ends; `name` binds it. */
export function Ribbon({ name = 'title', text = '', width = 260, ...place }: RibbonProps) {
  return (
    <node name="ribbon" {...place} width={width} height={76}>
      <Sprite
        path="2d/ui/common/ribbon"
        type="sliced"
        insets={{ left: 62, right: 62, top: 0, bottom: 0 }}
      />
      <node name={name} y={8} width={width - 96} height={56}>
        <Label
          text={text}
          fontSize={36}
          overflow="shrink"
          outlineWidth={4}
          outlineColor={DEEP_BLUE}
        />
      </node>
    </node>
  );
}

/** The card of a dialog, with its title on a ribbon across the upper edge. */
export function Card({
  title,
  width = 600,
  height = 360,
  children,
  ...place
}: PieceProps & { title?: string }) {
  return (
    <node {...place} width={width} height={height}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={edges(36)} />
      {title !== undefined && (
        <Ribbon text={title} y={height / 2 - 4} width={Math.max(260, 44 * title.length + 160)} />
      )}
      {children}
    </node>
  );
}

type ButtonColor = 'Blue' | 'Green' | 'Yellow' | 'Red' | 'White' | 'Purple';

interface TextButtonProps extends PieceProps {
  text?: string;
  /** Binds the caption, for a view that changes it. */
  labelName?: string;
  look?: ButtonColor;
  fontSize?: number;
}

export function TextButton({
  text = '',
  labelName = 'caption',
  look = 'Green',
  fontSize = 30,
  width = 210,
  height = 72,
  children,
  ...place
}: TextButtonProps) {
  const isPale = look === 'Yellow' || look === 'White';
  return (
    <node {...place} width={width} height={height}>
      <Sprite path={`2d/ui/common/button${look}`} type="sliced" insets={edges(28)} />
      <ScleableButton />
      <node name={labelName} y={3} color={isPale ? INK : WHITE}>
        <Label text={text} fontSize={fontSize} />
      </node>
      {children}
    </node>
  );
}

/** A round button with a picture of `2d/ui/common`, such as "btnClose". */
export function RoundButton({ picture, children, ...place }: PieceProps & { picture: string }) {
  return (
    <node {...place}>
      <Sprite path={`2d/ui/common/${picture}`} />
      <ScleableButton />
      {children}
    </node>
  );
}

/** The game's name; the channel's information decides which of its two forms shows. */
export const Logo = ({ y }: { y: number }) => (
  <node name="CC_nodeLogo" y={y}>
    <node name="CC_nodeLogo1">
      <Sprite path="2d/ui/hub/logo" />
    </node>
    <node name="CC_nodeLogo2" active={false}>
      <Label text="Brindlecove" fontSize={110} outlineWidth={10} outlineColor={DEEP_BLUE} />
    </node>
  </node>
);
