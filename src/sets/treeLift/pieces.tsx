import { BoxCollider, type NodeProps, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

export const LOOSE_WIDTH = 192;

/** A seed or dung, on its way to the bed. */
export const Gift = ({ picture, children, ...at }: NodeProps & { picture: string }) => (
  <node {...at}>
    <Picture path={picture}>
      <Lively sway={8} period={0.8} />
    </Picture>
    {children}
  </node>
);

const Growing = ({ picture, ...at }: NodeProps & { picture: string }) => (
  <node {...at} anchorY={0} active={false}>
    <Picture path={picture} anchorY={0}>
      <Lively sway={1.5} breathe={0.01} />
    </Picture>
    <AnswersTry />
  </node>
);

/** Both wait in the earth: put them before the ground. */
export const Sprout = ({ name }: { name: string }) => (
  <Growing name={name} picture="2d/game/garden/seedling" width={60} height={70} />
);
export const Tree = () => (
  <Growing name="CC_nodeTree" picture="2d/ui/map/b25" width={200} height={250} />
);

/** The piece of ground that the tree's roots take along. */
export const LooseGround = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node
    name="CC_nodeGroud"
    x={x}
    y={GROUND_Y}
    width={LOOSE_WIDTH}
    height={150}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider width={LOOSE_WIDTH - 4} height={44} offsetY={-22} friction={0.6} />
    <Sprite path="2d/game/garden/groundPiece" />
    <AnswersTry />
    {children}
  </node>
);
