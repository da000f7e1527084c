import { color, Label, type NodeProps, Sprite } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import type { ThingProps } from '@/level/kit/things/ThingProps';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { edges } from '@/shell/kit/pieces';

/** Height of the counter: what lies on it is seen above the hero's head. */
export const COUNTER = 84;
const AWNING = { y: 186, height: 54, overhang: 12 };
/** Height of its name: above the awning, where no customer hides it. */
const SIGN = 226;
/** Pale wares stand out against it as well as dark ones. */
const BACK_WALL = color('#8fa3bf');

interface StallProps extends ThingProps {
  /** On its board. */
  text: string;
  /** Of the awning's stripes. */
  tint: string;
  width?: number;
}

/** A market stall. Its children, `Spot`s and whoever sells, are behind the counter. */
export const Stall = ({ name = 'stall', text, tint, width = 220, children, ...at }: StallProps) => {
  const cloth = { y: AWNING.y, width: width + 2 * AWNING.overhang, height: AWNING.height };
  return (
    <node name={name} y={GROUND_Y} {...at}>
      <Picture
        path="2d/ui/common/singleColor"
        y={COUNTER}
        width={width - 28}
        height={AWNING.y - COUNTER}
        anchorY={0}
        color={BACK_WALL}
      >
        <AnswersTry />
      </Picture>
      {[-1, 1].map((side) => (
        <node x={side * (width / 2 - 14)} y={COUNTER - 12} anchorY={0}>
          <Sprite path="2d/game/shop/post" />
        </node>
      ))}
      {children}
      <node y={-4} width={width} height={COUNTER + 4} anchorY={0}>
        <Sprite
          path="2d/game/shop/counter"
          type="sliced"
          insets={{ left: 24, right: 24, top: 0, bottom: 0 }}
        />
        <AnswersTry />
      </node>
      <Picture path="2d/game/shop/awning" {...cloth} />
      <Picture path="2d/game/shop/stripes" {...cloth} color={color(tint)}>
        <AnswersTry />
      </Picture>
      <node name="stallSign" y={SIGN} width={text.length * 26 + 36} height={44}>
        <Sprite path="2d/ui/common/plateYellow" type="sliced" insets={edges(22)} />
        <node color={color('#7a4b2f')}>
          <Label text={text} fontSize={26} />
        </node>
        <AnswersTry />
      </node>
    </node>
  );
};

/** Where one ware is on offer, for a hero within its width. Without a `y` it lies on a stall's counter. */
export const Spot = ({ children, ...at }: NodeProps) => (
  <node y={COUNTER} width={100} {...at}>
    {children}
  </node>
);

/** A thing to be had, by its foot. */
export const Ware = ({ picture, children, ...at }: NodeProps & { picture: string }) => (
  <Picture path={picture} anchorY={0} {...at}>
    <AnswersTry />
    {children}
  </Picture>
);
