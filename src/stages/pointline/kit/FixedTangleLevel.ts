import {
  call,
  delay,
  fadeOut,
  fadeTo,
  forever,
  linear,
  moveTo,
  type Node,
  Skeleton,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { remark } from '@/level/kit/speech';
import { TangleLevel } from './TangleLevel';

/** Seconds. */
const BLINK = 0.4;
const WALK = 0.6;
/** He only looks on here, but who is told to go through a door tries to walk there. */
const WALKING_KEYS = ['left', 'right', 'up', 'space'];

/** The hero to who wants to go in. */
export const TIED_UP = '门被毛线缠住了';

/** A tangle that stands in its prefab. Its loose end is wound round a door, which opens when all is untangled. */
export class FixedTangleLevel extends TangleLevel {
  nodeDoor = bind(GameDoor);
  nodeKnot = bind();

  protected readonly style = { winDelay: 1, tangledAlpha: 255, swapDelay: 0, swapEasing: linear };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.tieUp();
    this.registerListeners({ MSG_ON_KEY_DOWN: this.onMsgKeyDown });
  }

  onMsgKeyDown(key: string): void {
    if (WALKING_KEYS.includes(key) && !this._bGameSuc) remark(this.nodeRole, TIED_UP);
  }

  playPointAni(point: Node): void {
    point.runAction(forever(seq(fadeTo(BLINK, 100), fadeTo(BLINK, 255))));
  }

  stopPointAni(point: Node): void {
    point.stopAllActions();
    point.opacity = 255;
    point.scale = 1;
  }

  /** He goes to dance in the doorway. */
  protected override celebrate(): void {
    super.celebrate();
    const { nodeRole: hero, nodeDoor: door } = this;
    const figure = hero.getComponent(Skeleton)!;
    this.nodeKnot.runAction(fadeOut(0.2));
    figure.setAnimation('walk');
    hero.runAction(
      seq(
        delay(0.15),
        call(() => door.doOpen()),
        moveTo(WALK, door.node.x, door.node.y),
        call(() => figure.setAnimation('dance')),
      ),
    );
  }
}
