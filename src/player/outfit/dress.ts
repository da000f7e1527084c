import type { Node, Skeleton, Sprite } from '@/engine';
import { RolePartType } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrRole } from './mgrRole';

/** Rows of this type are worn on the body; the others are pens. */
const WORN = 1;

/** Hangs the worn parts on the figure's bones and shows the worn ball on the given sprites. */
export function dress(figure: { skeleton: Skeleton }, balls: (Sprite | null)[]): void {
  mgrCfg.forDb_from_part_type_db((id, slot) => {
    if (slot.type !== WORN) return;
    const part = mgrCfg.get_from_part_db(mgrRole.getRolePart(Number(id)) ?? slot.defaultPartId);
    const bone = slot.guadian ? figure.skeleton.getAttachedNode(slot.guadian) : null;
    bone?.destroyAllChildren();
    if (!part) return;
    if (Number(id) === RolePartType.circle) {
      for (const ball of balls) if (ball) ball.path = part.resources;
    } else if (bone) hang(bone, part.resources, slot.offset);
  });
}

function hang(bone: Node, picture: string, offset: { x?: number; y?: number }): void {
  const node = bone.addChild(mgrDirector.createSpriteNode(picture));
  node.setPosition(offset.x ?? 0, offset.y ?? 0);
}
