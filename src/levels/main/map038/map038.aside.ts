/*
 * Gives the monster his answers to whatever he is offered in place of the full stop. A pull at the
 * full stop or a crate let go near him earns a grumble, while each piece in nodeBoxItems that is
 * dropped on him starts a scene in which he throws it back. All of this ends once _bClickCircle is
 * set.
 */
import { call, jumpTo, type Node, Sprite } from '@/engine';
import { registerTouchHandler, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  Aside,
  cutScene,
  GROUND_Y,
  overlaps,
  play,
  remark,
  say,
  sound,
  TRIED,
  whenever,
} from '@/level/kit';
import type { map038 } from './map038';

/** Pixels from his middle within which a crate is meant for him. */
const OFFERED = 190;
/** By the picture of what fell out of the crates. */
const REFUSALS: Record<string, string> = { b06: '太扁了！', b08: '不够圆！', b15: '我要空心的！' };
const REFUSAL_SOUND = 109;

/** He knows what he doesn't want, and throws it back. */
export class ThrowsItBack extends Aside {
  override during(level: map038) {
    const { nodeBoxItems, nodeBubble, nodeMonster: monster } = level;
    const grumble = (line: string) => level._bClickCircle || remark(monster, line, 2);
    const isMeant = (crate: Node) => Math.abs(crate.x - monster.x) < OFFERED;
    nodeBubble.on(TRIED, () => grumble('字都是方的呀'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: ({ node }: { node: Node }) =>
        isMeant(node) && grumble('这明明是方的！'),
    });
    let known = 0;
    const mind = () => {
      // With known at 1 and three children, this run wires index 1, and the condition below still
      // holds for index 2.
      const junk = nodeBoxItems.children[known++];
      registerTouchHandler(junk, ({ name }) => {
        if (name !== 'ended' || level._bClickCircle || !overlaps(junk, monster)) return;
        cutScene(level, ...refuse(junk, monster));
      });
    };
    return [whenever(() => nodeBoxItems.children.length > known, call(mind))];
  }
}

const refuse = (junk: Node, monster: Node) => [
  call(() => {
    // Ends any motion the piece still has, which would otherwise compete with the throw.
    junk.stopAllActions();
    // With him at x 285, it lands between -115 and 85.
    junk.runAction(jumpTo(0.5, monster.x - Tools.random(200, 400), GROUND_Y, 90));
  }),
  sound(REFUSAL_SOUND),
  play(monster, 'angry', 'idle'),
  say(monster, REFUSALS[junk.getComponent(Sprite)!.path.split('/').pop()!] ?? '这哪里圆了！'),
];
