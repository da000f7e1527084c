import {
  type Action,
  Component,
  call,
  clone,
  delay,
  later,
  meanwhile,
  type Node,
  ref,
  Skeleton,
  seq,
  type Vec2,
} from '@/engine';
import { Figure, facingOf, Picture, soundUntilWon } from '@/level/kit';

const SHOT_SOUND = 121;
/** Seconds from the trigger to the shot, and from shot to shot. */
const FIRING = { lag: 0.1, every: 0.3 };

/** What a `Gunman` does with his weapon. */
export class Gun extends Component {
  weapon: Node = null!;
  muzzle: Node = null!;

  override start(): void {
    this.weapon.parent = this._figure.getAttachedNode('chegngan2');
    this._pull();
  }

  private get _figure(): Skeleton {
    return this.node.getComponent(Skeleton)!;
  }

  /** The movement ends with the weapon levelled, so it is also how he waits. */
  private _pull(): void {
    this._figure.setAnimation('kaiqiang', false);
  }

  /**
   * One round of firing, to be repeated: a pause, then the shot.
   * @param launch sends the copy of `bullet` on its way, to the left (-1) or the right
   */
  playGunFire(bullet: Node, launch: (shot: Node, side: 1 | -1) => void): Action {
    const fire = (from: Vec2) => {
      const side = facingOf(this.node);
      const shot = bullet.parent!.addChild(clone(bullet));
      shot.worldPosition = from;
      shot.scaleX = side;
      shot.active = true;
      launch(shot, side);
    };
    const shoot = later(() => {
      // Before the recoil throws the barrel up.
      const { x, y } = this.muzzle.worldPosition;
      this._pull();
      return meanwhile(
        delay(FIRING.lag),
        call(() => fire({ x, y })),
      );
    });
    return seq(delay(FIRING.every), soundUntilWon(SHOT_SOUND), shoot);
  }
}

interface GunmanProps {
  /** Tells him from the others: `CC_nodeMonster1`. */
  number?: number;
  who: string;
  x: number;
  y: number;
  facesLeft?: boolean;
  /** Its picture points right, with the grip 14 px from its left and 10 px below its middle. */
  weapon: string;
  /** Pixels from the grip to the muzzle. */
  barrel: number;
}

/** Somebody who takes aim. His shots fly 46 px above his feet. */
export const Gunman = ({ number, weapon, barrel, ...figure }: GunmanProps) => {
  const named = (name: string) => `${name}${number ?? ''}`;
  return (
    <Figure name={named('CC_nodeMonster')} {...figure}>
      <node name={named('weapon')}>
        <Picture path={weapon} x={-14} y={10} anchorX={0} />
        <node name={named('CC_nodeGunPos')} x={barrel} y={10} />
      </node>
      <Gun weapon={ref(named('weapon'))} muzzle={ref(named('CC_nodeGunPos'))} />
    </Figure>
  );
};
