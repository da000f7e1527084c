import type { Node, Skeleton, Sprite } from '@/engine';
import { RolePartType } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrRole } from './mgrRole';
import { type Part, partOf } from './parts';

/** Rows of this type are worn on the body; the others are pens. */
const WORN = 1;

/** Hangs the worn parts on the figure's bones and shows the worn ball on the given sprites. */
export function dress({ skeleton }: { skeleton: Skeleton }, balls: (Sprite | null)[]): void {
  const ball = wornOf(RolePartType.circle);
  if (ball) for (const sprite of balls) if (sprite) sprite.path = ball.resources;
  // Hung on a figure that hasn't arrived yet, clothes would lie over its face.
  skeleton.whenLoaded(() => hangClothes(skeleton));
}

function wornOf(type: number): Part | null {
  return partOf(mgrRole.getRolePart(type) ?? mgrCfg.get_from_part_type_db(type)?.defaultPartId);
}

function hangClothes(figure: Skeleton): void {
  mgrCfg.forDb_from_part_type_db((id, { type, guadian, offset }) => {
    if (type !== WORN || !guadian) return;
    const bone = figure.getAttachedNode(guadian);
    const part = wornOf(Number(id));
    bone.destroyAllChildren();
    if (part) hang(bone, part.resources, offset);
  });
}

function hang(bone: Node, picture: string, offset: { x?: number; y?: number }): void {
  const node = bone.addChild(mgrDirector.createSpriteNode(picture));
  node.setPosition(offset.x ?? 0, offset.y ?? 0);
}
