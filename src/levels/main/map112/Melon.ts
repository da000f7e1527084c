import {
  type Action,
  BoxCollider,
  backOut,
  Component,
  call,
  delay,
  fadeOut,
  meanwhile,
  type Node,
  on,
  ProgressBar,
  put,
  RigidBody,
  scaleTo,
  seq,
  tweenFloat,
} from '@/engine';
import { GameBodyFall } from '@/level/components/GameBodyFall';
import {
  appear,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  setBodily,
  vanish,
  wobble,
} from '@/level/kit';

/** Seconds of each of the three stages before it is ripe. */
const STAGE_TIME = 4;
/** Height above the middle of the screen from which a fall bursts it. */
const BURSTS_FROM = 80;
/** Between which x all that is grown and sown stays within the hero's reach. */
export const FIELD = { left: -460, right: 1090 };

/** Grows on a plot. Ripe, it has weight: the hero harvests it, or a finger lifts it. */
export class Melon extends Component {
  private _bGrown = false;
  private _drag: Draggable | null = null;

  get isRipe(): boolean {
    return this._bGrown;
  }

  private _part(name: string): Node {
    return this.node.find(name)!;
  }

  /** The steps from the first leaves to the ripe fruit. */
  grow(): Action {
    const bar = this._part('progressBar').getComponentInChildren(ProgressBar)!;
    const stages = [1, 2, 3].flatMap((stage) => [
      call(() => void (bar.progress = 0)),
      this._show(stage),
      tweenFloat(STAGE_TIME, 0, 1, (share) => (bar.progress = share)),
    ]);
    return seq(
      ...stages,
      vanish(this._part('progressBar')),
      meanwhile(this._show(4)),
      meanwhile(delay(1), on(this._part('leaf'), fadeOut(0.3))),
      call(() => this._ripen()),
    );
  }

  /** It is off the field: nothing touches it any more. */
  pick(): void {
    this._bGrown = false;
    this._drag?.destroy();
    setBodily(this.node, false);
  }

  private _show(stage: number): Action {
    const look = this._part(`state${stage}`);
    const before = stage > 1 ? [this._part(`state${stage - 1}`)] : [];
    const pop = on(look, put({ scale: 0 }), scaleTo(0.3, 1).ease(backOut));
    return seq(vanish(...before), appear(look), pop);
  }

  private _ripen(): void {
    const { node } = this;
    this._bGrown = true;
    node.getComponent(RigidBody)!.type = 'dynamic';
    const shape = node.getComponent(BoxCollider)!;
    shape.sensor = false;
    shape.apply();
    node.addComponent(GameBodyFall, { limitHeight: BURSTS_FROM });
    this._drag = dragAndDrop(node, {
      threshold: 50,
      bounds: { ...FIELD, bottom: GROUND_Y + node.height / 2, top: 250 },
      miss: 'fall',
      onTap: () => wobble(node),
    });
  }
}
