import {
  type Action,
  all,
  BoxCollider,
  bounceOut,
  call,
  clone,
  forever,
  later,
  type Node,
  on,
  RigidBody,
  scaleTo,
  seq,
  tweenBy,
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import { GROUND_Y, setBodily } from '@/level/kit';

/** Pixels that the carpet sinks out of the shop, and that it bobs. */
const CARPET = { sinks: 200, bobs: 20 };
const BLOCK = { width: 100, height: 80, density: 20, friction: 1 };

export const bob = (pixels: number, seconds: number): Action =>
  forever(seq(tweenBy(seconds, { y: -pixels }), tweenBy(seconds, { y: pixels })));

/** A ware leaves its bubble, and has its true size and its body when it has come down. */
const comeDown = (ware: Node, layer: Node, way: () => Action): Action =>
  later(() => {
    ware.moveInto(layer);
    return [on(ware, all(way(), scaleTo(0.3, 1))), call(() => setBodily(ware, true))];
  });

export const dropToGround = (ware: Node, layer: Node): Action =>
  comeDown(ware, layer, () => tweenTo(0.9, { y: GROUND_Y + ware.height / 2 }).ease(bounceOut));

export const floatCarpet = (carpet: Node, layer: Node): Action =>
  seq(
    comeDown(carpet, layer, () => tweenBy(0.3, { y: -CARPET.sinks })),
    on(carpet, bob(CARPET.bobs, 0.7)),
  );

export function dropBlock(block: Node): void {
  block.addComponent(RigidBody, { fixedRotation: true, gravityScale: 3 });
  block.addComponent(BoxCollider, BLOCK);
}

export function throwIngot(template: Node, from: Node): void {
  const ingot = template.parent!.addChild(clone(template));
  ingot.setPosition(from.x, from.y + 100);
  ingot.active = true;
  ingot.getComponent(RigidBody)!.linearVelocity = {
    x: Tools.random(-200, 200),
    y: Tools.random(200, 250),
  };
}
