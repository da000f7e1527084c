import { Node, Sprite } from '@/engine';
import { Tools } from '@/framework';
import { figureOf } from '@/level/kit/actors/actor';

/** Pictures of the dressing room, and their height on the bone. */
const ITEMS = [
  { bone: 'maozi', y: 0, ids: [10001, 10002, 10004, 10005, 10006, 10007] },
  { bone: 'mojing', y: 15, ids: [30001, 30002, 30003, 30004, 30005, 30006] },
];

/** One of a crowd gets a hat and glasses by chance, in place of his last. To get none is as likely as any one of them. */
export function randomItem(who: Node): void {
  for (const { bone, y, ids } of ITEMS) {
    const holder = figureOf(who)!.getAttachedNode(bone);
    holder.getChildByName('item')?.destroy();
    const id = ids[Tools.random(0, ids.length)];
    if (!id) continue;
    const item = holder.addChild(new Node('item'));
    item.addComponent(Sprite, { path: `2d/part/${id}` });
    item.y = y;
  }
}
