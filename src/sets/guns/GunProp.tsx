import {
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  instantiate,
  type Node,
  RigidBody,
  ref,
} from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { figureOf } from '@/level/kit/actors/actor';
import { ActionButton } from '@/level/kit/controls/ActionButton';
import { ActionPad } from '@/level/kit/controls/ActionPad';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { GroundShadow } from '@/level/kit/ground/GroundShadow';
import { GROUND_Y } from '@/level/measures';
import { mgrGame } from '@/level/mgrGame';
import { Lively } from '@/level/motion/Lively';
import { stageTime } from '@/level/stageTime';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Gun, shoot } from './Gun';

const FLIGHT = { speed: 640, reach: 1280 };

/** The hero's gun, from the moment he walks into it. */
class HeroGun extends Component {
  button: ActionPad = null!;
  shots: Node = null!;
  /** Least seconds between two shots. */
  coolDown = 0.4;

  private _lastFireTime = 0;

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (!mgrGame.isTargetHero(other)) return;
    const { nodeRole, _role } = levelOf(this.node);
    figureOf(nodeRole)!
      .getAttachedNode('chegngan2')
      .addChild(instantiate(<Gun />));
    _role.setPose('qiang');
    this.node.active = false;
    this.button.registerOnTouchCallback(() => this.gunFire());
    this.button.show();
  }

  gunFire(): void {
    const level = levelOf(this.node);
    if (level._role.bHelpless || level._role.bMoving) return;
    if (stageTime(level) - this._lastFireTime < this.coolDown) return;
    this._lastFireTime = stageTime(level);
    cutScene(level, shoot(level.nodeRole, this.shots, FLIGHT));
  }
}

export const FireButton = ({ name = 'CC_buttonFire', replacesJump = false }) => (
  <ActionButton name={name} icon="2d/game/guns/sight" text="射击" replacesJump={replacesJump} />
);

/** A gun for the hero to pick up, with its button. His shots fly in the prefab's `CC_nodeBulletParent`. */
export const GunProp = ({ x, coolDown }: { x: number; coolDown: number }) => (
  <>
    <node name="CC_nodeGunProp" x={x} y={GROUND_Y + 56} width={70} height={60}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <HeroGun
        button={ref('CC_buttonFire', ActionPad)}
        shots={ref('CC_nodeBulletParent')}
        coolDown={coolDown}
      />
      <Gun x={-18}>
        <Lively bob={10} period={2} phase={0} />
      </Gun>
      <GroundShadow width={56} />
      <AnswersTry />
    </node>
    <FireButton />
  </>
);
