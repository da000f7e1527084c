import {
  type Action,
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  delay,
  destroySelf,
  fadeOut,
  type Node,
  RigidBody,
  seq,
} from '@/engine';
import { walkTo } from '@/level/kit/actors/acting';
import { animate, heroOf, setBodily, stageOf } from '@/level/kit/actors/actor';
import { knockDown } from '@/level/kit/actors/blows';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { lose } from '@/level/kit/cutscene/steps';
import { Figure } from '@/level/kit/things/Figure';
import { GROUND_Y } from '@/level/measures';
import { Health, HealthBar } from './Health';
import { onShot, strike } from './Shot';

/** Speeds are px/s. */
const KINDS = {
  small: { who: 'monsterSmall', hp: 1, speed: 250, width: 44, height: 56, bar: 74 },
  big: { who: 'monsterBig', hp: 2, speed: 200, width: 80, height: 92, bar: 146 },
};
const RAM_SOUND = 173;

class Marching extends Component {
  speed = 0;

  override onLoad(): void {
    onShot(this.node, (shot) => this._suffer(shot));
  }

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    const hero = heroOf(node);
    if (!hero || hero.bHelpless || !this.enabled) return;
    hero.bHelpless = true;
    cutScene(stageOf(node), knockDown(node, { sound: RAM_SOUND }), lose(0.8));
  }

  private _suffer(shot: Node): void {
    const { node } = this;
    const health = node.getComponentInChildren(Health)!;
    strike(shot);
    health.hurt(1);
    if (health.hp > 0 || !this.enabled) return;
    this.enabled = false;
    setBodily(node, false);
    node.stopAllActions();
    animate(node, 'idle2');
    node.runAction(seq(delay(0.1), fadeOut(0.1), destroySelf()));
  }
}

/** A furball who knocks the hero down. A small one falls to one shot, a big one to two. */
export const Marcher = ({ x, big = false }: { x: number; big?: boolean }) => {
  const { who, hp, speed, width, height, bar } = KINDS[big ? 'big' : 'small'];
  return (
    <node name="marcher" x={x} y={GROUND_Y} width={width} height={height} anchorY={0}>
      <RigidBody type="kinematic" />
      <BoxCollider sensor />
      <Marching speed={speed} />
      <Figure name="nodeSpine" who={who} y={0} facesLeft />
      <HealthBar maxHp={hp} y={bar} width={22 + 22 * hp} />
    </node>
  );
};

/** He walks to that x, at his own pace unless told, and is gone. It is his own action: a hit ends it. */
export const march = (
  marcher: Node,
  x: number,
  speed = marcher.getComponent(Marching)!.speed,
): Action => seq(walkTo(marcher, x, { speed }), destroySelf());
