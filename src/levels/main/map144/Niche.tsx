import {
  all,
  Component,
  delay,
  fadeIn,
  fadeOut,
  forever,
  Label,
  type NodeProps,
  on,
  seq,
  tweenTo,
} from '@/engine';
import { AnswersTry, cutScene, Lively, Picture, vanish } from '@/level/kit';
import { Flame, ignite } from '@/level/kit/fire';

const FLAME = 0.42;

/** Only a pair of eyes is seen in it, until its lamp is lit. */
export class Niche extends Component {
  isLit = false;

  override onLoad(): void {
    const [shut, open] = [0.1, 1].map((scaleY) => tweenTo(0.07, { scaleY }));
    const wait = delay(1.6 + Math.abs(this.node.x) / 150);
    this._part('eyes').runAction(forever(seq(wait, shut, open)));
  }

  light(): void {
    if (this.isLit) return;
    this.isLit = true;
    ignite(this._part('flame'), FLAME);
    cutScene(
      this.node,
      vanish(this._part('eyes')),
      all(on(this._part('dark'), fadeOut(0.4)), on(this._part('face'), fadeIn(0.4))),
    );
  }

  private _part(name: string) {
    return this.node.find(name)!;
  }
}

interface Keeper {
  /** Who sits in it. */
  who: string;
  /** Written below him. */
  place: number;
}

/** One of the three holes in the mural, with the lamp above it. */
export const KeepersNiche = ({ who, place, ...at }: NodeProps & Keeper) => (
  <node name="niche" {...at} width={92} height={170}>
    <Picture name="dark" path="2d/map144/dark" y={15} />
    <node name={who} y={14} width={88} height={84}>
      <Picture name="face" path={`2d/map144/${who}`} opacity={0}>
        <Lively sway={4} breathe={0.02} />
      </Picture>
      <Picture name="eyes" path="2d/map144/eyes" y={4} />
      <AnswersTry />
    </node>
    <node y={-43}>
      <Label text={String(place)} fontSize={28} />
    </node>
    <Picture path="2d/map144/bowl" y={67} anchorY={0} />
    <Flame y={76} scale={FLAME} every={0.1} active={false} />
    <Niche />
  </node>
);
