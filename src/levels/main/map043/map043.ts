import { call, delay, fadeOut, later, meanwhile, on, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, Draggable, sound, vanish } from '@/level/kit';
import { TooHot } from '@/level/kit/fire';
import { isSliding, Pond, slide } from '@/sets/ice';

/** The fire melts the ice from this height down. */
const NEAR_THE_ICE = -70;
const HISS_SOUND = 311;

/** 小心地滑. On the ice he slides past the frozen door into the water. A fire on it thaws both. */
export class map043 extends mapBase {
  nodeFire = bind();
  nodeIceStart = bind();
  nodePond = bind(Pond);

  /** The ice has begun to melt. */
  private bIce = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const fire = this.nodeFire;
    const isOverIce = () => fire.x > this.nodeIceStart.x;
    // Within the flame it is only there while that burns.
    fire.children[0].addComponent(TooHot);
    cutScene(
      this,
      until(() => isOverIce() && fire.y <= NEAR_THE_ICE),
      call(() => void (this.bIce = true)),
      delay(1),
      meanwhile(this.nodePond.thaw()),
      delay(0.32),
      call(() => void (fire.getComponent(Draggable)!.enabled = false)),
      later(() => (isOverIce() ? [sound(HISS_SOUND), on(fire, fadeOut(0.3)), vanish(fire)] : [])),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    const hero = this.nodeRole;
    if (this._role.bHelpless || this.bIce || isSliding(hero)) return;
    if (this.nodePond.isOnIce(hero)) cutScene(this, slide(hero));
  }
}
