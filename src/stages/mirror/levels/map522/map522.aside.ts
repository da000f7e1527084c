import { call, delay, hide, later, meanwhile, moveBy, type Node, on, until } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { GameBodyFall } from '@/level/components/GameBodyFall';
import { Aside, remark, say, stageTime, whenever, wobble } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import type { map522 } from './map522';

/** Seconds from a slam until he judges it: who has let go of one door may still be busy with the other. */
const CRASH = 2;
/** Pixels by which the sharks duck away from the boulders. */
const DIVE = 300;

/** The hero judges what the doors bring down, and the buttons, which in the main line were the stepping stones. */
export class StoneCritic extends Aside {
  override during(level: map522) {
    const { nodeRole: hero, nodeDoorEnd, nodeDoorFalse, nodeLooseStones: loose } = level;
    const { buttonTip, buttonRestart, buttonStop } = sceneOf(level);
    const onPull = (node: Node, answer: () => void) =>
      registerTouchHandler(node, (event) => event.isPull() && answer(), this);
    for (const { node } of [buttonTip, buttonRestart, buttonStop]) {
      onPull(node, () => {
        wobble(node);
        remark(hero, '这回按钮钉死了！');
      });
    }
    for (const door of [nodeDoorEnd, nodeDoorFalse]) {
      const isLow = () => door.y < door.getComponent(GameBodyFall)!.limitHeight;
      onPull(door, () => isLow() && remark(hero, '这么低，\n摔不出动静……'));
    }

    let first: Node | null = null;
    const isCrashing = () => stageTime(level) - level._lastFallTime < CRASH;
    const verdict = () =>
      level._lastFallNode === first ? '就震下来\n这点小石子？' : '差一点！\n没一起落地……';
    return [
      meanwhile(
        until(() => !loose.active),
        delay(0.3),
        on(level.find('CC_nodeSharks')!, moveBy(0.5, 0, -DIVE), hide()),
        say(hero, '这才叫垫脚石！'),
      ),
      whenever(
        () => loose.active && isCrashing(),
        call(() => (first = level._lastFallNode)),
        until(() => !isCrashing()),
        later(() => loose.active && say(hero, verdict())),
      ),
    ];
  }
}
