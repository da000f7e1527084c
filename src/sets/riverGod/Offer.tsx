import {
  type Action,
  delay,
  type Node,
  on,
  type PrefabChild,
  put,
  Sprite,
  seq,
  tweenTo,
} from '@/engine';
import { appear } from '@/level/kit/cutscene/steps';
import { Lively } from '@/level/motion/Lively';

const SIZE = 88;

interface OfferProps {
  name: string;
  x: number;
  y: number;
  /** A picture, or else children. */
  picture?: string;
  children?: PrefabChild;
}

/** What the god holds out to be tapped, in a bubble that is its first child. Hidden until `holdOut`. */
export const Offer = ({ picture, children, ...node }: OfferProps) => (
  <node {...node} width={SIZE} height={SIZE} active={false}>
    <node name="bubble">
      <Sprite path="2d/game/river/bubble" />
      <Lively breathe={0.04} period={1.2} />
    </node>
    <node>
      {!!picture && <Sprite path={picture} />}
      <Lively bob={3} sway={6} />
      {children}
    </node>
  </node>
);

/** So many seconds from here the offer grows out of nothing. */
export const holdOut = (offer: Node, after: number): Action =>
  seq(
    delay(after),
    appear(offer),
    on(offer, put({ scale: 0, opacity: 0 }), tweenTo(0.2, { scale: 1, opacity: 255 })),
  );
