import { BoxCollider, CircleCollider, color, instantiate, type Node, RigidBody } from '@/engine';
import { Tools } from '@/framework';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  GROUND_Y,
  Lively,
  overlaps,
  Picture,
  puff,
  Trigger,
  wobble,
} from '@/level/kit';
import { Health, HealthBar, onShot, STRIKE_SOUND, strike } from '@/sets/guns';

export const TANK_X = 810;
/** Two steps, each an easy jump. */
export const HULL = { width: 380, height: 96 };
const TURRET = { width: 210, height: 176 };
const MUZZLE = { x: TANK_X - 250, y: GROUND_Y + 138 };
/** A hit takes this share of what is left, and nothing from so many points down. */
const WEAR = { share: 0.1, until: 0.5 };
/** px/s, and degrees a second. */
const SHELL = { slowest: 500, fastest: 1000, spin: -50 };
const ANGRY = color('#ffb0a0');

export const Tank = () => (
  <node
    name="CC_nodeTank"
    x={TANK_X}
    y={GROUND_Y}
    width={HULL.width}
    height={TURRET.height}
    anchorY={0}
  >
    <RigidBody type="static" />
    <BoxCollider {...HULL} offsetY={HULL.height / 2} friction={0} />
    <BoxCollider {...TURRET} offsetY={TURRET.height / 2} friction={0} />
    <AnswersTry />
    <Picture name="picture" path="2d/map109/tank" x={-30} y={-2} anchorY={0}>
      <Lively breathe={0.004} period={0.2} />
    </Picture>
    <Picture name="anger" path="2d/map109/anger" x={-80} y={200} active={false}>
      <Lively breathe={0.12} period={0.4} />
    </Picture>
    <HealthBar maxHp={10} x={-20} y={290} width={200} height={14} />
    <Trigger
      name="hatch"
      x={20}
      y={TURRET.height + 10}
      width={30}
      height={20}
      msgId={GameMsgIds.map4}
    />
  </node>
);

/** Shots wear it down, ever less, and at last only make it angry. A monster who walks in front of it is hit first. */
export function armour(tank: Node, monsters: Node): void {
  const health = tank.getComponentInChildren(Health)!;
  onShot(tank, (shot) => {
    if (monsters.children.some((monster) => overlaps(monster, tank))) return;
    strike(shot);
    wobble(tank, null);
    if (health.hp > WEAR.until) health.hurt(health.hp * WEAR.share);
    if (health.hp > WEAR.until) return;
    tank.find('anger')!.active = true;
    tank.find('picture')!.color = ANGRY;
  });
}

/** It can be shot down, and tells of all else that it touches by `GAME_MAP3`. */
export function fireShell(layer: Node): void {
  const shell = layer.addChild(
    instantiate(
      <Picture name="shell" path="2d/map109/shell" {...MUZZLE} scale={0.6}>
        <RigidBody gravityScale={2} />
        <CircleCollider radius={32} sensor />
        <GameBodyMsg3 msgId={GameMsgIds.map3} />
      </Picture>,
    ),
  );
  const body = shell.getComponent(RigidBody)!;
  body.linearVelocity = { x: -Tools.random(SHELL.slowest, SHELL.fastest), y: 0 };
  body.angularVelocity = SHELL.spin;
  puff(shell, shell.worldPosition, null, 0.6);
  onShot(shell, (shot) => {
    puff(shot, shot.worldPosition, STRIKE_SOUND);
    shot.destroy();
    shell.destroy();
  });
}
